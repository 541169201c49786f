// What the personal data must fulfil. The function takes the form as it stands now and gives its rules, so a form calls
// it inside `useRegle(form, () => …)`.
import { alphaNum, maxLength, minLength, numeric, required, requiredIf, sameAs } from '../../ui/form/rules'

/** Nationalities whose national personal number is neither shown nor asked for. */
export const HIDE_BIRTH_NUMBER = ['AT', 'CY', 'DE', 'DK', 'FI', 'FR', 'HU', 'IE', 'IS', 'LI', 'LU', 'NL']

type Lengths = Record<string, [least: number, most: number]>
const TIN_LENGTHS: Lengths = { SK: [8, 10], CZ: [10, 12], HU: [10, 10] }
const BIRTH_NUMBER_LENGTHS: Lengths = { SK: [9, 10], HR: [3, 50], PL: [1, 50] }
const length = ([least, most]: [number, number]) => ({ minLength: minLength(least), maxLength: maxLength(most) })

/** The answers on which other fields of the personal data depend. */
interface PersonalDataAnswers {
  personalData: { nationality: string }
  pernamentAddress: { country: string; diffCorrespAdress: boolean }
  identification: { wherePayTaxes: string }
  additionalInformation: { haveTIN: boolean; isUsCitizen: boolean; isPEP: boolean }
}

export function personalDataValidations(form: PersonalDataAnswers, requireEmail = false, requireIdConfirmation = true) {
  const { nationality } = form.personalData
  const { country, diffCorrespAdress } = form.pernamentAddress
  const { wherePayTaxes } = form.identification
  const { haveTIN, isUsCitizen, isPEP } = form.additionalInformation
  return {
    personalData: {
      email: requiredIf(requireEmail),
      firstName: { required },
      lastName: { required },
      phonePrefix: {},
      phoneNumber: { required, numeric, ...length([5, 15]) },
      nationality: {},
      personalIdentNumber: {
        ...requiredIf(!HIDE_BIRTH_NUMBER.includes(nationality)),
        allowAlphaNum: nationality === 'SK' ? numeric : alphaNum,
        ...length(BIRTH_NUMBER_LENGTHS[nationality] ?? [0, 50]),
      },
      dateOfBirth: { required },
      birth_name_of_mother: requiredIf(nationality === 'HU'),
      birth_name: requiredIf(nationality === 'HU'),
    },
    pernamentAddress: {
      streetName: { required, maxLength: maxLength(50) },
      streetNumber: { required, maxLength: maxLength(10) },
      apartmentNumber: { maxLength: maxLength(10) },
      city: { required, maxLength: maxLength(50) },
      zipCode: { required, ...length([3, 10]) },
      country: { required },
      diffCorrespAdress: {},
      diffStreetName: { ...requiredIf(diffCorrespAdress), maxLength: maxLength(50) },
      diffStreetNumber: { ...requiredIf(diffCorrespAdress), maxLength: maxLength(10) },
      diffApartmentNumber: { maxLength: maxLength(10) },
      diffCity: { ...requiredIf(diffCorrespAdress), maxLength: maxLength(50) },
      diffZipCode: { ...requiredIf(diffCorrespAdress), ...length([3, 10]) },
      diffCountry: requiredIf(diffCorrespAdress),
    },
    identification: {
      idType: { required },
      idNumber: { required, alphaNum, maxLength: maxLength(12) },
      idValidUntill: { required },
      placeOfBirth: { required },
      countryOfBirth: { required },
      wherePayTaxes: { required },
      reason: requiredIf(country !== wherePayTaxes),
    },
    additionalInformation: {
      wantsPit8c: {},
      taxOffice: {},
      haveTIN: {},
      valueTIN: {
        ...requiredIf(haveTIN || wherePayTaxes === 'HU'),
        ...length(TIN_LENGTHS[wherePayTaxes] ?? [4, 16]),
      },
      isUsCitizen: {},
      socialSecurityNumber: { ...requiredIf(isUsCitizen), numeric, maxLength: maxLength(50) },
      isPEP: {},
      valuePEP: requiredIf(isPEP),
      identityDocumentDataConfirmation: requireIdConfirmation ? { sameAs: sameAs(true) } : {},
    },
  }
}
