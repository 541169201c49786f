/*
 * Describes the form of each asset and liability category as data, and derives three things from
 * it: the fields to show (`fieldsOf`), their rules (`rulesOf`) and the request body (`bodyOf`).
 * The tables are read by the `name` of the chosen category and kind, so their keys must match the
 * names in options. `bodyOf` combines the shown fields with `allFields`, so that values from an
 * earlier choice are emptied in the request.
 */
import { dayjs, dayOf } from '../../../core/dates'
import type { TextKey } from '../../../core/texts'
import { isFilled, rule } from '../../../ui/form/rules'
import { isAmount, required } from '../form-rules'
import * as tables from './options'
import type { AssetLiabilityDraft, NetWorthOption } from './records'

export interface Field {
  /**
   * `rulesOf` and `bodyOf` write the excluded names themselves. They spread the fields last, so a
   * field with such a name would replace that entry.
   */
  name: Exclude<keyof AssetLiabilityDraft, 'id' | 'category' | 'currency' | 'value'>
  label: TextKey
  /** The type of the input, which also sets the format in the request. A "kind" is chosen before the form opens. */
  input: 'kind' | 'text' | 'rate' | 'amount' | 'switch' | 'choice' | 'day' | 'moment'
  options?: NetWorthOption[]
  isRequired?: boolean
  /** The highest valid rate. */
  limit?: number
  /** The field is shown only if this switch is on. */
  onlyWith?: 'regular_investment'
  /** The value that is sent for items without this field. */
  without?: number | null
}
type More = Partial<Omit<Field, 'name' | 'label' | 'input'>>

const field = (name: Field['name'], label: TextKey, input: Field['input'], more?: More): Field => ({
  name,
  label,
  input,
  ...more,
})
const kind = (name: Field['name'], options: NetWorthOption[]) =>
  field(name, 'Kategória', 'kind', { options, isRequired: true })
const choice = (name: Field['name'], label: TextKey, options: NetWorthOption[], more?: More) =>
  field(name, label, 'choice', { options, ...more })
/**
 * Returns a copy, so a shared field such as `name` stays optional where it is used without `must`.
 */
const must = (asked: Field): Field => ({ ...asked, isRequired: true })
const upTo = (limit: number, asked: Field): Field => ({ ...asked, limit })

const name = field('name', 'Názov', 'text')
const bank = choice('bank', 'Banka', tables.bankOptions)

const fund = kind('fond_type', tables.fondTypeOptions)
const gain = field('interest', 'Očakávaný ročný výnos', 'rate')
/**
 * `amount` is applied to the two fields behind the switch. With `must` they are required, but only
 * while the switch is on: otherwise `fieldsOf` drops them, and `rulesOf` makes no rules for them.
 */
const regularly = (amount: (asked: Field) => Field = (asked) => asked) => [
  field('regular_investment', 'Pravidelné investovanie', 'switch'),
  amount(
    field('regular_investment_amount', 'Pravidelná výška investície', 'amount', { onlyWith: 'regular_investment' }),
  ),
  amount(
    choice('regular_investment_frequency', 'Pravidelná frekvencia investovania', tables.investmentFrequencyOptions, {
      onlyWith: 'regular_investment',
    }),
  ),
]

const interest = must(field('interest', 'Úroková sadzba', 'rate'))
const instalment = field('monthly_payment', 'Mesačná splátka', 'amount')
/**
 * Liabilities without this field send bank code 1, not null.
 */
const lender = must({ ...bank, without: 1 })
const due = field('due_date', 'Splatnosť', 'day')

interface Category {
  /** The subcategory, which is chosen after the category. */
  kind?: Field
  /** The fields for all kinds, or a separate list for each kind. */
  fields: Field[] | Partial<Record<TextKey, Field[]>>
}

/**
 * Where `fields` is an object, its keys are the option names of the kind and must be spelled as
 * there, also '3nd_pillar'. With another spelling, the form would have no field but the kind.
 */
const assets: Partial<Record<TextKey, Category>> = {
  investments_and_savings: {
    kind: kind('subcategory_investments_and_savings', tables.subcategoryInvestmentsOptions),
    fields: {
      podielove_fondy: [fund, must(name), upTo(1000, gain), ...regularly(must)],
      dlhopisy_zmenky: [must(name), upTo(1000, gain), ...regularly(), field('due_date', 'Dátum splatenia', 'day')],
      cenne_papiere: [must(name), gain, ...regularly()],
      stavebne_sporenie: [must(name), gain, ...regularly()],
      terminovany_vklad: [must(name), upTo(100, gain), must(field('limitedness_date', 'Viazanosť', 'moment')), bank],
      crypto: [must(name), upTo(1000, gain), ...regularly(must)],
    },
  },
  pension: {
    kind: kind('subcategory_pension', tables.subcategoryPensionOptions),
    fields: {
      '2nd_pillar': [
        name,
        must(choice('fond_type_2nd_pillar', 'fond_type_2nd_pillar', tables.fondType2ndPillarOptions)),
        must(choice('dss_2nd_pillar', 'dss_2nd_pillar', tables.dss2ndPillarOptions)),
        gain,
        ...regularly(),
      ],
      '3nd_pillar': [
        name,
        must(choice('fond_type_3rd_pillar', 'fond_type_3rd_pillar', tables.fondType3rdPillarOptions)),
        must(choice('dss_3rd_pillar', 'dss_3rd_pillar', tables.dss3rdPillarOptions)),
        gain,
        ...regularly(),
      ],
      pepp: [fund, must(name), gain, ...regularly(must)],
      others: [name, gain, ...regularly()],
    },
  },
  property: {
    kind: kind('asset_category', tables.propertyCategoryOptions),
    fields: [must(name), must(choice('asset_type', 'Typ nehnuteľnosti', tables.propertyTypeOptions)), gain],
  },
  movables: { kind: kind('movables_type', tables.movablesTypeOptions), fields: [must(name), gain] },
}

const liabilities: Partial<Record<TextKey, Category>> = {
  mortgage: {
    fields: [must(name), interest, must(instalment), lender, field('fixation', 'Fixácia', 'day'), due],
  },
  consumer_loans: { fields: [must(name), interest, must(instalment), lender, due] },
  credit_cards: { fields: [must(name), interest, must(instalment), lender] },
  leasing: {
    kind: kind('leasing_type', tables.leasingOptions),
    fields: [
      must(name),
      interest,
      must(instalment),
      field('leasing_company', 'Lízingová spoločnosť', 'text'),
      field('end_date', 'Dátum ukončenia', 'day'),
    ],
  },
  other_category: { fields: [must(name), interest, instalment, due] },
}

const fieldsIn = ({ kind, fields }: Category) => [
  ...(kind ? [kind] : []),
  ...(Array.isArray(fields) ? fields : Object.values(fields).flat()),
]
/**
 * Liabilities come first, because `allFields` uses `Number(isAsset)` as the index: 0 for a
 * liability, 1 for an asset.
 */
const all = [liabilities, assets].map((categories) => {
  const fields = Object.values(categories).flatMap(fieldsIn)
  // A field used by several kinds is kept once, in the version of the last kind. `isRequired` and
  // `limit` may differ between versions, but `input` and `without` must not, because `bodyOf`
  // reads them from here.
  return [...new Map(fields.map((one) => [one.name, one])).values()]
})
/** All fields that an asset (or a liability) can have. */
export const allFields = ({ isAsset }: AssetLiabilityDraft) => all[Number(isAsset)]!

/** The fields for the chosen category and subcategory. */
export function fieldsOf(draft: AssetLiabilityDraft): Field[] {
  const category = (draft.isAsset ? assets : liabilities)[draft.category!.name]
  if (!category) return []
  const { kind, fields } = category
  // Until the kind is chosen, the lookup gives undefined and the form has just the kind. Example:
  // 'pension' with 'pepp' gives subcategory_pension, fond_type, name, interest and
  // regular_investment, plus the amount and the frequency if the switch is on.
  const own = Array.isArray(fields)
    ? fields
    : fields[(draft[kind!.name] as NetWorthOption | undefined)?.name as TextKey]
  return [...(kind ? [kind] : []), ...(own ?? [])].filter(({ onlyWith }) => !onlyWith || draft[onlyWith])
}

/** The subcategories that are chosen before the form opens. */
export const kindsOf = (draft: AssetLiabilityDraft) => fieldsOf(draft).filter(({ input }) => input === 'kind')

const number = rule((value) => !isFilled(value) || !Number.isNaN(Number(value)), 'Hodnota poľa musí byť číslo.')
/**
 * The negated comparison lets a text that is not a number pass, as NaN is not greater than the
 * limit, so `number` alone reports it. A rate equal to the limit is valid.
 */
const within = (limit: number) => rule((value) => !(Number(value) > limit), 'Príliš vysoká hodnota')

/**
 * The rules fit the draft as it is now. After a change of category, kind or switch they must be
 * made again.
 */
export const rulesOf = (draft: AssetLiabilityDraft) => ({
  value: { required: rule((value) => Number(value) > 0, 'Hodnota musí byť väčšia ako nula.') },
  category: { required },
  currency: { required },
  ...Object.fromEntries(
    fieldsOf(draft).map(({ name, input, isRequired, limit }) => [
      name,
      {
        ...(isRequired && { required }),
        ...(input === 'amount' && { numeric: isAmount }),
        ...(input === 'rate' && { numeric: number }),
        ...(limit && { maxValue: within(limit) }),
      },
    ]),
  ),
})

const code = (option?: NetWorthOption) => option?.code ?? null
const asTyped = (value: unknown) => value
const written: Record<Field['input'], (value: any) => unknown> = {
  kind: code,
  choice: code,
  text: asTyped,
  amount: asTyped,
  // An empty rate becomes undefined, so JSON leaves it out.
  rate: (value) => (value === '' ? undefined : value),
  switch: Boolean,
  day: dayOf,
  moment: (value) => dayjs(value).format('YYYY-MM-DD HH:mm:ss'),
}
function left({ name, input, without = null }: Field, draft: AssetLiabilityDraft) {
  if (input === 'switch') return false
  // An empty date is left out. A filled one, such as a due date that remains after a change to a
  // deposit, is sent as null to clear it.
  return input === 'day' && !draft[name] ? undefined : without
}

/** The body of the request. Fields that belong to a category chosen earlier are sent as empty. */
export function bodyOf(draft: AssetLiabilityDraft) {
  const { id, isAsset, isEdit, stepsBack, category, currency } = draft
  const value = Number(draft.value)
  const own = fieldsOf(draft)
  // Goes through the fields of all kinds, not just the own ones, so that leftovers are replaced.
  // If regular_investment is off, an amount of '50.5' in the draft is not among the own fields and
  // is sent as null.
  const more = allFields(draft).map((one) => {
    const isOwn = own.some(({ name }) => name === one.name)
    return [one.name, isOwn ? written[one.input](draft[one.name]) : left(one, draft)]
  })
  // Other properties of the draft are not sent. `currency` must be set, but its code may be
  // undefined if the server has no number for it.
  return {
    id,
    isAsset,
    isEdit,
    stepsBack,
    value,
    ...(!isAsset && { debt: value }),
    category: code(category),
    currency: currency!.code,
    ...Object.fromEntries(more),
  }
}
