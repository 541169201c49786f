import { expect, test } from 'vitest'
import { buildPayMeLink } from './pay-me'

const payment = { iban: 'SK001111', ammount: '50.5', currency_code: 'EUR', payment_identification: '123' }

test.each([
  ['Kelvo - Moje konto', 'Kelvo%20-%20Moje%20konto'],
  ['Kelvo - Škola & byt = 2', 'Kelvo%20-%20%C5%A0kola%20%26%20byt%20%3D%202'],
])('the message %j is encoded as one parameter', (payment_message, sent) => {
  expect(buildPayMeLink({ ...payment, payment_message })).toBe(
    `https://payme.example.test/?V=1&IBAN=SK001111&AM=50.5&CC=EUR&PI=%2FVS123%2FSS%2FKS&MSG=${sent}`,
  )
})
