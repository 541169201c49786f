// What the questionnaires and the personal data ask for. Each function takes the form as it stands now and gives its
// rules, so a form calls it inside `useRegle(form, () => …)`.
import {
  alphaNum,
  customErrorMessages,
  customValidators,
  maxLength,
  maxValue,
  minLength,
  minValue,
  numeric,
  required,
  requiredIf,
  rule,
  sameAs,
} from './rules'

/** Nationalities whose national personal number is neither shown nor asked for. */
export const HIDE_BIRTH_NUMBER = ['AT', 'CY', 'DE', 'DK', 'FI', 'FR', 'HU', 'IE', 'IS', 'LI', 'LU', 'NL']
/** The smallest one-off or monthly investment. */
export const MINIMAL_ONETIME_OR_MONTLY_CONTRIBUTION = { EUR: 10, CZK: 250, HUF: 5000, PLN: 50 }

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

export const peppClientProfileValidations = (age: number, country: string) => ({
  user_age: country === 'PL' ? { required, minValue: minValue(18) } : { maxValue: customValidators.greaterThanFive },
  gender: { required },
  pension_entitled: country === 'PL' && age >= 55 ? { required, validate: sameAs(0) } : {},
  education: { required },
  country_of_residence_iso: { required },
})

export const ageValidations = () => ({ age: { required, minValue: minValue(0), maxValue: maxValue(80) } })

export const investmentHorizonValidations = (type: string, least?: number, most?: number) => ({
  rangeSelectedValue: {
    ...requiredIf(type !== 'pepp'),
    minValue: minValue(least || 1),
    maxValue: maxValue(most || 9999),
  },
  currency: { required },
})

export const targetSavingsValidations = (asked: boolean) => ({ targetSavings: requiredIf(asked) })

const amount = rule(Boolean, customErrorMessages.required) // 0 shows as an empty box

/** One of the two amounts is enough. */
export const investmentFrequencyValidations = (values: {
  monthlyContribution?: number | null
  initialInvestment?: number | null
  displayPeppAgeInput: boolean
  peppAgeMinimalValue: number
}) => ({
  initialInvestment: values.monthlyContribution ? {} : { required: amount },
  monthlyContribution: values.initialInvestment ? {} : { required: amount },
  peppYearsPlanned: { ...requiredIf(values.displayPeppAgeInput), minValue: minValue(values.peppAgeMinimalValue) },
})

export const incomeValidations = (values: {
  isIntelligentWallet: boolean
  investmentType: string
  showLengthOfInvestment: boolean
  isAnnuity: boolean
  /** The client shares the net income. */
  isFieldVisible: boolean
  showNetIncome: boolean
  sourceOfIncome: string[]
  peppShowIncreaseInInvestment: boolean
  /** The position of the answer: 0 is yes. */
  isMonthlyIncomeIncreasing?: number | null
}) => {
  const isPepp = values.investmentType === 'pepp'
  const asksForSize = !values.isIntelligentWallet && !isPepp && values.investmentType !== 'zloty_bond_portfolio'
  const asksForIncome = values.isFieldVisible && (values.showNetIncome || values.isMonthlyIncomeIncreasing === 0)
  return {
    sourceOfIncome: { required },
    investmentSize: requiredIf(asksForSize),
    lengthOfInvestment: requiredIf(values.showLengthOfInvestment),
    coverageLifeExpenses: requiredIf(values.isAnnuity),
    monthlyIncomeNet: { ...requiredIf(asksForIncome), numeric },
    isFieldVisible: {},
    reserveSize: { ...requiredIf(!values.isFieldVisible && !isPepp), numeric },
    otherIncomeSource: requiredIf(values.sourceOfIncome.includes('Iné')),
    monthly_amount_increasing: requiredIf(isPepp && values.peppShowIncreaseInInvestment),
  }
}

export const riskAttitudeValidations = (shown: {
  showFirstQuestion: boolean
  showSecondQuestion: boolean
  showThirdQuestion: boolean
  showFourthQuestion: boolean
  showFifthQuestion: boolean
  showSmartDepositInfo: boolean
}) => ({
  typeOfInvestment: requiredIf(shown.showFirstQuestion),
  decreaseInInvestmentValue: requiredIf(shown.showSecondQuestion),
  investmentTarget: requiredIf(shown.showThirdQuestion),
  withdrawDuringCrisis: requiredIf(shown.showFourthQuestion),
  intelligentWalletCrisis: { ...requiredIf(shown.showFifthQuestion), checkRadio: customValidators.checkRadio },
  smart_deposit_answer: requiredIf(shown.showSmartDepositInfo),
})

export const knowledgeAndExperienceValidations = (pillars: boolean, derivatives: boolean, description: boolean) => ({
  experienceWithBonds: { required },
  experienceWithFunds: { required },
  experienceWithStocks: { required },
  pension_pillars: requiredIf(pillars),
  experienceWithDerivatives: requiredIf(derivatives),
  financial_instruments_experience_description: requiredIf(description),
})

export const esgValidations = (wanted: boolean) => ({ esg: {}, esgResponse: requiredIf(wanted) })

export const pensionPayoutValidations = () => ({ pension_payout: { required } })

export const oipeIkeValidations = (oipeAlready?: number | null) => ({
  oipe_already: { required },
  oipe_transfer: oipeAlready === 1 ? { sameAs: sameAs(1) } : {},
  ike_transfer: { required },
})
