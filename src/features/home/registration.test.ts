import { expect, test } from 'vitest'
import { registrationAlert } from './registration'

const done = {
  has_identity_verified: true,
  has_email_verified: true,
  has_phone_verified: true,
  has_document_uploaded: true,
  has_identity_uploaded: true,
  has_document_expired: false,
}
const expired = { ...done, has_document_expired: true }

test.each([
  ['not loaded yet', undefined, 'NN', undefined],
  ['all done', done, 'YY', undefined],
  ['no code', done, null, undefined],
  ['e-mail not verified', { ...expired, has_email_verified: false }, 'YN', /^Od toho/],
  ['document missing', { ...expired, has_document_uploaded: false }, 'YY', undefined, 'Dokončiť'],
  ['identity not verified', expired, 'WN', undefined, 'Dokončiť'],
  ['document expired', expired, 'YBY', /vypršala/, 'Nahrať'],
])('%s', (_, status, code, description, button = description && 'Dokončiť') => {
  const alert = registrationAlert(status, code)
  expect(alert?.buttonText).toBe(button)
  expect(alert?.description ?? '').toMatch(description ?? /^$/)
})
