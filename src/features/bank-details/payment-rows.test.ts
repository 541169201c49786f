import { expect, test } from 'vitest'
import { getBankInfoDetails } from './payment-rows'

const bank = { iban: 'SK00 1111', swift: 'VZORSKBX', name: 'Vzorová banka', variable_symbol: '123' }
const amount = { paymentAmountLabel: 'Jednorazová suma:', paymentAmountInfo: '50 €' }
const four = ['SK00 1111', 'VZORSKBX', 'Vzorová banka', '123']

test.each([
  ['everything', { accountNumber: '9/9', ...amount }, 'HR', 'EUR', [four[0], '9/9', ...four.slice(1), '50 €', 'HR00']],
  ['Croatia, but not in euro', {}, 'HR', 'CZK', four],
  ['euro, but not Croatia', { accountNumber: '' }, 'SK', 'EUR', four],
  ['an amount without its text', { ...amount, paymentAmountInfo: '' }, null, 'EUR', four],
])('%s', (_, more, tax_country_iso, currency_code, expected) => {
  const rows = getBankInfoDetails({ ...bank, ...more }, { tax_country_iso, currency_code })
  expect(rows.map(({ info }) => info)).toEqual(expected)
  expect(rows.filter((row) => !row.copyToClipboard).map(({ info }) => info)).toEqual(
    expected.includes('50 €') ? ['50 €'] : [],
  )
})
