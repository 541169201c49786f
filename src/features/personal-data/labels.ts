import { type Message, t, type TextKey } from '../../core/texts'
import { type PersonalDataField, personalDataFields, type Section } from './fields'

/** The labels of the personal data, in the order of the screen. */
export const personalDataFieldLabels = {
  email: 'Email',
  firstName: 'Meno',
  lastName: 'Priezvisko',
  phonePrefix: 'Mobil',
  phoneNumber: 'Mobil',
  nationality: 'Štátna príslušnosť',
  personalIdentNumber: 'Rodné číslo',
  birth_name_of_mother: 'Rodné meno matky',
  birth_name: 'Priezvisko a meno pri narodení',
  dateOfBirth: 'Dátum narodenia',
  streetName: 'Ulica',
  streetNumber: 'Číslo ulice',
  apartmentNumber: 'Číslo bytu',
  city: 'Mesto',
  zipCode: 'PSČ',
  country: 'Krajina',
  diffCorrespAdress: 'Korešpondenčná adresa je iná ako trvalé bydlisko',
  diffStreetName: 'Ulica',
  diffStreetNumber: 'Číslo ulice',
  diffApartmentNumber: 'Číslo bytu',
  diffCity: 'Mesto',
  diffZipCode: 'PSČ',
  diffCountry: 'Krajina',
  idType: 'Typ preukazu totožnosti',
  idNumber: 'Číslo preukazu',
  idValidUntill: 'Preukaz platí do',
  placeOfBirth: 'Miesto narodenia',
  countryOfBirth: 'Krajina narodenia',
  wherePayTaxes: 'Krajina kde platím dane',
  reason: 'Dôvod rozdielu krajiny pobytu a daňového domicilu',
  wantsPit8c:
    'Žiadam, aby mi spoločnosť Kelvo po skončení daňového roka poskytla formulár PIT-8C, ak na mojom účte vznikne daňová povinnosť.',
  taxOffice: 'Daňový úrad',
  haveTIN: 'Máte pridelené DIČ?',
  valueTIN: 'DIČ',
  isUsCitizen: 'Ste občan alebo daňový rezident USA?',
  socialSecurityNumber: 'Americké daňové číslo',
  isPEP:
    'Zastávate vy alebo niekto z vašich príbuzných významnú verejnú funkciu? Sú voči vám vykonávané medzinárodné sankcie?',
  valuePEP: 'Prosím uveďte verejnú funkciu, vzťah k osobe, prípadne sankčný list',
  identityDocumentDataConfirmation: 'Potvrdenie totožnosti údajov s dokladom je povinné',
} satisfies Record<PersonalDataField, TextKey>

export const fieldsOf = (section: Section) =>
  (Object.keys(personalDataFieldLabels) as PersonalDataField[]).filter(
    (name) => personalDataFields[name].section === section,
  )

/** The placeholders, shown while an empty field has the focus. */
export const personalDataHints: Partial<Record<PersonalDataField, Message>> = {
  firstName: 'Zadajte meno',
  lastName: 'Zadajte priezvisko',
  streetName: 'Názov',
  streetNumber: 'Číslo',
  apartmentNumber: 'Číslo',
  city: 'Názov',
  zipCode: { text: '80000' },
  diffStreetName: 'Názov',
  diffStreetNumber: 'Zadajte čislo domu',
  diffApartmentNumber: 'Číslo',
  diffCity: 'Názov',
  diffZipCode: { text: '8000' },
  idNumber: { text: 'AB123456' },
  placeOfBirth: 'Mesto',
  reason: 'Dôvod',
}

/** The local names of the national personal number. */
const ID_NUMBER_LABELS: Record<string, string> = {
  BE: 'Rijksregisternummer',
  BG: 'Bulgarian personal number',
  CZ: 'Rodné číslo',
  EE: 'Isikukood',
  ES: 'Código de identificación fiscal',
  GB: 'National security number',
  GR: 'DSS',
  HR: 'OIB',
  IT: 'Codice fiscale',
  LT: 'Asmens kodas',
  LV: 'Personas kods',
  MT: 'National identification number',
  NO: 'Foedselsnummer',
  PL: 'PESEL',
  PT: 'Número de Identificação Fiscal',
  RO: 'Cod Numeric Personal',
  SE: 'Personal identification number',
  SI: 'EMŠO',
  SK: 'Rodné číslo',
}
/** For other countries it is "Rodné číslo", in the app's language. */
export const idNumberLabel = (nationality: string) => ID_NUMBER_LABELS[nationality] ?? t('Rodné číslo')
