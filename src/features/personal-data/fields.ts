import type { PersonalData } from './records'

/** Nationalities whose national personal number is neither shown nor asked for. */
const HIDE_BIRTH_NUMBER = ['AT', 'CY', 'DE', 'DK', 'FI', 'FR', 'HU', 'IE', 'IS', 'LI', 'LU', 'NL']

/** Where the form is filled in: on the way to an account, or later in the profile. */
export type Place = 'onboarding' | 'profile'

/** The answers on which other fields depend. */
type Answers = Record<'nationality' | 'country' | 'diffCountry' | 'diffApartmentNumber' | 'wherePayTaxes', string> &
  Record<'diffCorrespAdress' | 'wantsPit8c' | 'haveTIN' | 'isUsCitizen' | 'isPEP', boolean>
type Condition = (form: Answers) => boolean

export interface FieldRow {
  /** Under this name the value is sent, comes back, and is refused. */
  member: keyof PersonalData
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
  email: { member: 'email', place: 'profile', autocomplete: 'email' },
  nationality: { member: 'nationality_iso', kind: 'country' },
  firstName: { member: 'firstname', autocomplete: 'given-name' },
  lastName: { member: 'surname', autocomplete: 'family-name' },
  birth_name_of_mother: { member: 'birth_name_of_mother', nullable: true, ...hungarian },
  birth_name: { member: 'birth_name', nullable: true, ...hungarian },
  phonePrefix: { member: 'phone_prefix' },
  phoneNumber: { member: 'phone' },
  personalIdentNumber: {
    member: 'birth_number',
    shown: ({ nationality }) => !HIDE_BIRTH_NUMBER.includes(nationality),
  },
  dateOfBirth: { member: 'birth_date', kind: 'day' },
  streetName: { member: 'street', autocomplete: 'address-line1' },
  streetNumber: { member: 'street_number' },
  city: { member: 'city', autocomplete: 'address-level2' },
  zipCode: { member: 'cityzip', autocomplete: 'postal-code' },
  country: { member: 'country_iso', kind: 'country' },
  diffCorrespAdress: { member: 'use_correspondent_address', kind: 'flag' },
  idType: { member: 'identity_type' },
  idNumber: { member: 'identity_id' },
  idValidUntill: { member: 'identity_valid_to', kind: 'day' },
  placeOfBirth: { member: 'birth_city' },
  countryOfBirth: { member: 'birth_country_iso', kind: 'country' },
  wherePayTaxes: { member: 'tax_country_iso', kind: 'country' },
  haveTIN: { member: 'has_dic', kind: 'flag', shown: (form) => !paysIn('HU')(form) },
  identityDocumentDataConfirmation: {
    member: 'identity_document_data_confirmation',
    kind: 'flag',
    place: 'onboarding',
  },
  isUsCitizen: { member: 'is_from_usa', kind: 'flag' },
  isPEP: { member: 'is_pep', kind: 'flag' },
  diffStreetName: { member: 'correspondent_street', ...elsewhere },
  diffStreetNumber: { member: 'correspondent_street_number', ...elsewhere },
  diffApartmentNumber: {
    member: 'correspondent_apartment_number',
    quiet: true,
    shown: (form) => form.diffCorrespAdress && form.diffCountry === 'PL',
    sent: (form) => form.diffCorrespAdress && form.diffApartmentNumber !== '',
  },
  diffCity: { member: 'correspondent_city', ...elsewhere },
  diffZipCode: { member: 'correspondent_cityzip', ...elsewhere },
  diffCountry: { member: 'correspondent_country_iso', kind: 'country', ...elsewhere },
  // Polish houses have flats with numbers, but the service takes them from Polish taxpayers only.
  apartmentNumber: {
    member: 'apartment_number',
    quiet: true,
    shown: ({ country }) => country === 'PL',
    sent: paysIn('PL'),
  },
  wantsPit8c: { member: 'wants_pit8c', kind: 'flag', ...when(paysIn('PL')) },
  taxOffice: { member: 'tax_office', nullable: true, shown: (form) => form.wantsPit8c, sent: paysIn('PL') },
  valueTIN: { member: 'dic', ...when((form) => form.haveTIN || paysIn('HU')(form)) },
  reason: {
    member: 'country_and_tax_country_difference_reason',
    nullable: true,
    ...when(({ country, wherePayTaxes }) => country !== wherePayTaxes),
  },
  socialSecurityNumber: { member: 'us_tax_number', ...when((form) => form.isUsCitizen) },
  valuePEP: { member: 'is_pep_description', ...when((form) => form.isPEP) },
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
