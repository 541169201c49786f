import { alphaNum, maxLength, minLength, numeric, required, type Rule, rule } from '../../ui/form/rules'
import { isShown, type PersonalDataField, type PersonalDataForm, type Place, withoutSeparators } from './fields'

type Lengths = Record<string, [least: number, most: number]>
const TIN_LENGTHS: Lengths = { SK: [8, 10], CZ: [10, 12], HU: [10, 10] }
const BIRTH_NUMBER_LENGTHS: Lengths = { SK: [9, 10], HR: [3, 50], PL: [1, 50] }
const length = ([least, most]: [number, number]) => ({ minLength: minLength(least), maxLength: maxLength(most) })

/** The rules for an id that may contain separators. */
const idRules = <R extends Record<string, Rule>>(rules: R) =>
  Object.fromEntries(
    Object.entries(rules).map(([name, test]) => [
      name,
      rule((value) => test(withoutSeparators(value as string)), test.message),
    ]),
  ) as R

/** Like `numeric`, but its message does not forbid spaces. */
const digits = rule(numeric, 'Hodnota poľa musí byť číslo.')

const upTo = (most: number) => ({ required, maxLength: maxLength(most) })

/** The rules for the fields that are shown now. Hidden fields are always valid. */
export function personalDataValidations(form: PersonalDataForm, place: Place) {
  const { nationality, wherePayTaxes } = form
  const rules = {
    email: { required },
    firstName: { required },
    lastName: { required },
    phoneNumber: { required, numeric, ...length([5, 15]) },
    personalIdentNumber: idRules({
      required,
      allowAlphaNum: nationality === 'SK' ? digits : alphaNum,
      ...length(BIRTH_NUMBER_LENGTHS[nationality] ?? [0, 50]),
    }),
    birth_name_of_mother: { required },
    birth_name: { required },
    dateOfBirth: { required },
    streetName: upTo(50),
    streetNumber: upTo(10),
    apartmentNumber: { maxLength: maxLength(10) },
    city: upTo(50),
    zipCode: { required, ...length([3, 10]) },
    country: { required },
    diffStreetName: upTo(50),
    diffStreetNumber: upTo(10),
    diffApartmentNumber: { maxLength: maxLength(10) },
    diffCity: upTo(50),
    diffZipCode: { required, ...length([3, 10]) },
    diffCountry: { required },
    idType: { required },
    idNumber: idRules({ required, alphaNum, maxLength: maxLength(12) }),
    idValidUntill: { required },
    placeOfBirth: { required },
    countryOfBirth: { required },
    wherePayTaxes: { required },
    reason: { required },
    valueTIN: { required, ...length(TIN_LENGTHS[wherePayTaxes] ?? [4, 16]) },
    socialSecurityNumber: idRules({ ...upTo(50), numeric: digits }),
    valuePEP: { required },
    identityDocumentDataConfirmation: {
      sameAs: rule(Boolean, 'Potvrdenie totožnosti údajov s dokladom je povinné'),
    },
  } satisfies Partial<Record<PersonalDataField, object>>
  const shown = Object.entries(rules).filter(([name]) => isShown(name as PersonalDataField, form, place))
  return Object.fromEntries(shown) as Partial<typeof rules>
}
