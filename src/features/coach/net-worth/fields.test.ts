/*
 * Checks the request body and the form rules for the kinds of assets and liabilities. The cases go
 * through `transformRowData` first, as a saved item does, then through `bodyOf` or `rulesOf`. The
 * main request cases start from a form that still holds values of other categories, to show that
 * these are emptied and that the own fields keep their values.
 */
import { expect, test } from 'vitest'
import { transformRowData } from './draft'
import { bodyOf, rulesOf } from './fields'
import type { AssetLiability } from './records'

type Row = Partial<AssetLiability> & { category: number }
/**
 * Both `value` and `debt` are filled, so one helper serves assets and liabilities. `row` comes
 * last and can replace the defaults.
 */
const draftOf = (isAsset: boolean, row: Row) =>
  transformRowData({ id: 7, name: 'x', currency: 2, value: '250.50', debt: '250.50', ...row }, isAsset)
/**
 * The round trip through JSON drops keys whose value is undefined, so the result shows what
 * remains in a JSON body.
 */
const sent = (isAsset: boolean, row: Row) => JSON.parse(JSON.stringify(bodyOf(draftOf(isAsset, row))))
const common = { id: 7, name: 'x', currency: 2, value: 250.5, isEdit: true, stepsBack: -1 }

/**
 * What an asset sends for fields outside its kind: false for the switch, null for the others.
 * `name` and `interest` are not listed, because each asset kind has them.
 */
const noAsset = {
  subcategory_investments_and_savings: null,
  fond_type: null,
  bank: null,
  due_date: null,
  limitedness_date: null,
  regular_investment: false,
  regular_investment_amount: null,
  regular_investment_frequency: null,
  subcategory_pension: null,
  fond_type_2nd_pillar: null,
  dss_2nd_pillar: null,
  fond_type_3rd_pillar: null,
  dss_3rd_pillar: null,
  asset_type: null,
  asset_category: null,
  movables_type: null,
}
/**
 * The amount stays a text, because `transformRowData` doesn't convert this field. The frequency
 * goes from 3 to an option and back to 3.
 */
const regular = { regular_investment: true, regular_investment_amount: '50.5', regular_investment_frequency: 3 }
/** Values that remain in the form after a change of category. */
const left = {
  ...regular,
  subcategory_investments_and_savings: 5,
  subcategory_pension: 3,
  fond_type: 2,
  bank: 3,
  due_date: '2030-01-31',
  limitedness_date: '2030-08-30 00:00:00',
  fixation: '2028-06-01',
  end_date: '2029-01-01',
  fond_type_2nd_pillar: 1,
  dss_2nd_pillar: 1,
  fond_type_3rd_pillar: 1,
  dss_3rd_pillar: 1,
  asset_type: 1,
  asset_category: 1,
  movables_type: 1,
  leasing_type: 1,
  leasing_company: 'Old',
}

// `own` replaces the leftovers and is also the expected result. In the second case the switch is
// off, so the amount '50.5' and the frequency 3 from `left` must be sent as null.
test.each<Row>([
  { category: 1, subcategory_investments_and_savings: 1, fond_type: 6, interest: '2.5', ...regular },
  { category: 1, subcategory_investments_and_savings: 2, due_date: '2030-01-31', regular_investment: false },
  { category: 1, subcategory_investments_and_savings: 3, ...regular },
  { category: 1, subcategory_investments_and_savings: 4, ...regular },
  { category: 1, subcategory_investments_and_savings: 5, limitedness_date: '2030-08-30 00:00:00', bank: 4 },
  { category: 1, subcategory_investments_and_savings: 6, ...regular },
  { category: 2, subcategory_pension: 1, fond_type_2nd_pillar: 4, dss_2nd_pillar: 5, ...regular },
  { category: 2, subcategory_pension: 2, fond_type_3rd_pillar: 5, dss_3rd_pillar: 4, ...regular },
  { category: 2, subcategory_pension: 3, fond_type: 1, ...regular },
  { category: 2, subcategory_pension: 4, ...regular },
  { category: 3, asset_category: 23, asset_type: 2, interest: '2' },
  { category: 4, movables_type: 2 },
])('the request for an asset with %o', (own) =>
  expect(sent(true, { ...left, ...own })).toEqual({ ...common, isAsset: true, ...noAsset, ...own }),
)

/**
 * `bank` is not here: a liability without a lender field sends 1 instead of null, as the cases for
 * categories 4 and 5 expect.
 */
const noLiability = { fixation: null, due_date: null, end_date: null, leasing_type: null, leasing_company: null }
const costs = { interest: '3.4', monthly_payment: 486.2 }

test.each<Row>([
  { category: 1, ...costs, bank: 4, fixation: '2028-06-01', due_date: '2045-05-01' },
  { category: 2, ...costs, bank: 4, due_date: '2045-05-01' },
  { category: 3, ...costs, bank: 4 },
  { category: 4, ...costs, bank: 1, leasing_type: 2, leasing_company: 'Lessor', end_date: '2029-09-15' },
  { category: 5, ...costs, bank: 1, due_date: '2045-05-01' },
])('the request for a liability with %o', (own) =>
  expect(sent(false, { ...left, ...own })).toEqual({ ...common, isAsset: false, debt: 250.5, ...noLiability, ...own }),
)

test('empty fields are sent as empty values or left out', () => {
  const deposit = { category: 1, subcategory_investments_and_savings: 5, interest: '' }
  const day = { limitedness_date: '2030-08-30 00:00:00' }
  // `due_date` is empty and belongs to another kind, so the key is left out. In the cases above
  // the form holds a date there, and null is sent.
  expect(sent(true, { ...deposit, ...day })).toEqual({
    ...common,
    isAsset: true,
    ...noAsset,
    due_date: undefined,
    ...day,
    category: 1,
    subcategory_investments_and_savings: 5,
  })
  expect(sent(false, { category: 4, bank: 9 })).not.toHaveProperty('fixation')
})

/** The names of the invalid fields. */
function refused(isAsset: boolean, row: Row) {
  // The name is empty unless the case gives one, so 'name' is expected wherever it is required.
  const draft = draftOf(isAsset, { name: '', ...row })
  const rules: Record<string, Record<string, (value: unknown) => boolean>> = rulesOf(draft)
  // A field is invalid if at least one of its rules returns false. A field with an empty set of
  // rules can't be.
  const fails = ([name, own]: [string, (typeof rules)[string]]) =>
    Object.values(own).some((rule) => !rule(draft[name as keyof typeof draft]))
  // The order is that of `rulesOf`: value, category, currency, then the fields in the order of the
  // form.
  return Object.entries(rules)
    .filter(fails)
    .map(([name]) => name)
    .join(' ')
}
const deposit = { category: 1, subcategory_investments_and_savings: 5, name: 'x', limitedness_date: '2030-08-30' }
const on = { regular_investment: true }

// The limit depends on the kind: a rate of 150 is too high for a deposit, with limit 100, but
// valid for a fund, with limit 1000. Currency 9 has no option and so counts as not filled.
test.each<[boolean, Row, string]>([
  [true, { category: 4, movables_type: 1, name: 'x', value: 0 }, 'value'],
  [true, { category: 4, name: 'x', currency: 9 }, 'currency movables_type'],
  [true, { ...deposit, interest: '150' }, 'interest'],
  [true, { ...deposit, interest: 'about 3' }, 'interest'],
  [true, { ...deposit, interest: '', ...on }, ''],
  [true, { category: 1, subcategory_investments_and_savings: 1, fond_type: 1, name: 'x', interest: '150' }, ''],
  [
    true,
    { category: 1, subcategory_investments_and_savings: 1, ...on },
    'fond_type name regular_investment_amount regular_investment_frequency',
  ],
  [true, { category: 1, subcategory_investments_and_savings: 4, name: 'x', interest: '5000', ...on }, ''],
  [
    true,
    { category: 1, subcategory_investments_and_savings: 3, name: 'x', ...on, regular_investment_amount: '1250.125' },
    'regular_investment_amount',
  ],
  [true, { category: 2, subcategory_pension: 1, fond_type_2nd_pillar: 1, dss_2nd_pillar: 1 }, ''],
  [true, { category: 2, subcategory_pension: 3, fond_type: 1 }, 'name'],
  [true, { category: 3, asset_category: 1 }, 'name asset_type'],
  [false, { category: 1 }, 'name interest monthly_payment bank'],
  [false, { category: 4, leasing_type: 1, name: 'x', interest: 1, monthly_payment: 'x' }, 'monthly_payment'],
  [false, { category: 5, name: 'x', interest: '0' }, ''],
])('asset %s, %o: invalid are "%s"', (isAsset, row, fields) => expect(refused(isAsset, row)).toBe(fields))
