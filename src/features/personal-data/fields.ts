import type { PersonalData } from './records'

/** Nationalities whose national personal number is neither shown nor asked for. */
const HIDE_BIRTH_NUMBER = ['AT', 'CY', 'DE', 'DK', 'FI', 'FR', 'HU', 'IE', 'IS', 'LI', 'LU', 'NL']

/** Where the form is filled in: on the way to an account, or later in the profile. */
export type Place = 'onboarding' | 'profile'

/** The answers on which other fields depend. */
type Answers = Record<'nationality' | 'country' | 'diffCountry' | 'diffApartmentNumber' | 'wherePayTaxes', string> &
  Record<'diffCorrespAdress' | 'wantsPit8c' | 'haveTIN' | 'isUsCitizen' | 'isPEP', boolean>
type Condition = (form: Answers) => boolean

/** The card that shows a field. The screen itself shows the `declaration`, below the cards. */
export type Section = 'personal' | 'address' | 'identification' | 'additional' | 'declaration'

export interface FieldRow {
  /** Under this name the value is sent, comes back, and is refused. */
  member: keyof PersonalData
  section: Section
  /** What the field holds; otherwise a text. */
  kind?: 'flag' | 'country' | 'day' | 'text'
  /** An empty text is sent as null. */
  nullable?: true
  /** By this name the phone knows the answer, and can fill it in. */
  autocomplete?: string
  /** A refusal is told on the screen alone, not at the field. */
  quiet?: true
  /** Only there the form has the field. */
  place?: Place
  /** Otherwise always. */
  shown?: Condition
  /** Otherwise always, also while the field is not shown. */
  sent?: Condition
}

const hungarian = { shown: ({ nationality }: Answers) => nationality === 'HU' }
const when = (condition: Condition) => ({ shown: condition, sent: condition })
const elsewhere = when((form) => form.diffCorrespAdress)
const paysIn =
  (country: string): Condition =>
  ({ wherePayTaxes }) =>
    wherePayTaxes === country

/** Every field of the form, in the order in which the service wants them. */
export const personalDataFields = {
  email: { member: 'email', section: 'personal', place: 'profile', autocomplete: 'email' },
  nationality: { member: 'nationality_iso', section: 'personal', kind: 'country' },
  firstName: { member: 'firstname', section: 'personal', autocomplete: 'given-name' },
  lastName: { member: 'surname', section: 'personal', autocomplete: 'family-name' },
  birth_name_of_mother: { member: 'birth_name_of_mother', section: 'personal', nullable: true, ...hungarian },
  birth_name: { member: 'birth_name', section: 'personal', nullable: true, ...hungarian },
  phonePrefix: { member: 'phone_prefix', section: 'personal' },
  phoneNumber: { member: 'phone', section: 'personal' },
  personalIdentNumber: {
    member: 'birth_number',
    section: 'personal',
    shown: ({ nationality }) => !HIDE_BIRTH_NUMBER.includes(nationality),
  },
  dateOfBirth: { member: 'birth_date', section: 'personal', kind: 'day' },
  streetName: { member: 'street', section: 'address', autocomplete: 'address-line1' },
  streetNumber: { member: 'street_number', section: 'address' },
  city: { member: 'city', section: 'address', autocomplete: 'address-level2' },
  zipCode: { member: 'cityzip', section: 'address', autocomplete: 'postal-code' },
  country: { member: 'country_iso', section: 'address', kind: 'country' },
  diffCorrespAdress: { member: 'use_correspondent_address', section: 'address', kind: 'flag' },
  idType: { member: 'identity_type', section: 'identification' },
  idNumber: { member: 'identity_id', section: 'identification' },
  idValidUntill: { member: 'identity_valid_to', section: 'identification', kind: 'day' },
  placeOfBirth: { member: 'birth_city', section: 'identification' },
  countryOfBirth: { member: 'birth_country_iso', section: 'identification', kind: 'country' },
  wherePayTaxes: { member: 'tax_country_iso', section: 'identification', kind: 'country' },
  haveTIN: { member: 'has_dic', section: 'additional', kind: 'flag', shown: (form) => !paysIn('HU')(form) },
  identityDocumentDataConfirmation: {
    member: 'identity_document_data_confirmation',
    section: 'declaration',
    kind: 'flag',
    place: 'onboarding',
  },
  isUsCitizen: { member: 'is_from_usa', section: 'additional', kind: 'flag' },
  isPEP: { member: 'is_pep', section: 'additional', kind: 'flag' },
  diffStreetName: { member: 'correspondent_street', section: 'address', ...elsewhere },
  diffStreetNumber: { member: 'correspondent_street_number', section: 'address', ...elsewhere },
  diffApartmentNumber: {
    member: 'correspondent_apartment_number',
    section: 'address',
    quiet: true,
    shown: (form) => form.diffCorrespAdress && form.diffCountry === 'PL',
    sent: (form) => form.diffCorrespAdress && form.diffApartmentNumber !== '',
  },
  diffCity: { member: 'correspondent_city', section: 'address', ...elsewhere },
  diffZipCode: { member: 'correspondent_cityzip', section: 'address', ...elsewhere },
  diffCountry: { member: 'correspondent_country_iso', section: 'address', kind: 'country', ...elsewhere },
  // Polish houses have flats with numbers, but the service takes them from Polish taxpayers only.
  apartmentNumber: {
    member: 'apartment_number',
    section: 'address',
    quiet: true,
    shown: ({ country }) => country === 'PL',
    sent: paysIn('PL'),
  },
  wantsPit8c: { member: 'wants_pit8c', section: 'additional', kind: 'flag', ...when(paysIn('PL')) },
  taxOffice: {
    member: 'tax_office',
    section: 'additional',
    nullable: true,
    shown: (form) => form.wantsPit8c,
    sent: paysIn('PL'),
  },
  valueTIN: { member: 'dic', section: 'additional', ...when((form) => form.haveTIN || paysIn('HU')(form)) },
  reason: {
    member: 'country_and_tax_country_difference_reason',
    section: 'identification',
    nullable: true,
    ...when(({ country, wherePayTaxes }) => country !== wherePayTaxes),
  },
  socialSecurityNumber: { member: 'us_tax_number', section: 'additional', ...when((form) => form.isUsCitizen) },
  valuePEP: { member: 'is_pep_description', section: 'additional', ...when((form) => form.isPEP) },
} satisfies Record<string, FieldRow>

export type PersonalDataField = keyof typeof personalDataFields
type Flag = {
  [name in PersonalDataField]: (typeof personalDataFields)[name] extends { kind: 'flag' } ? name : never
}[PersonalDataField]
/** Days are "YYYY-MM-DD", countries ISO codes. */
export type PersonalDataForm = Record<Exclude<PersonalDataField, Flag>, string> & Record<Flag, boolean>

export const fieldRows = Object.entries(personalDataFields) as [PersonalDataField, FieldRow][]
export const isShown = (name: PersonalDataField, form: PersonalDataForm, place: Place) => {
  const { place: only = place, shown }: FieldRow = personalDataFields[name]
  return only === place && (shown?.(form) ?? true)
}

/** Americans by any of these countries pay taxes somewhere, so they have a tax number. */
export const hasTiesToUs = (form: PersonalDataForm) =>
  [form.nationality, form.country, form.diffCountry, form.wherePayTaxes, form.countryOfBirth].includes('US')
