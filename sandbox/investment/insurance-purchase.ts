import type { Beneficiary, HealthQuestion } from '../../src/features/insurance/records.ts'
import { dayOf, dotted } from '../days.ts'
import { pdf } from '../files/pdf.ts'
import { fullName, inLanguage, type HeldInsurance } from '../people.ts'
import { refuse, type Routes, type SignedCall } from '../routes.ts'
import { now, sendCode, useCodes } from '../world.ts'
import { healthQuestions, insuranceOf } from './insurance.ts'
import { nextNumber } from './onboarding/record.ts'

interface HealthAnswers {
  body?: { height?: { cm: number }; weight?: { kg: number } }
  advanced?: Partial<Record<HealthQuestion, 0 | 1>>
}

/** Checks the health answers. The smallest package needs none for up to 50,000 €. */
export function healthOf(
  { package_key, amount }: Pick<HeldInsurance, 'package_key' | 'amount'>,
  answers?: HealthAnswers,
) {
  const height = answers?.body?.height?.cm
  const weight = answers?.body?.weight?.kg
  const unknown = Object.keys(answers?.advanced ?? {}).filter(
    (question) => !healthQuestions.includes(question as HealthQuestion),
  )
  if (unknown.length) refuse(422, { 'questionnaire.advanced': [`unknown questions: ${unknown.join(', ')}`] })
  const illnesses = Object.entries(answers?.advanced ?? {}).flatMap(([illness, has]) => (has ? [illness] : []))
  if (package_key !== 's' || amount > 50_000) {
    const bodyMass = height && weight ? weight / (height / 100) ** 2 : 0
    const isUsual = package_key !== 'l' && package_key !== 'xl' && amount <= 50_000 && bodyMass >= 18 && bodyMass <= 35
    if (!isUsual && !answers?.advanced)
      refuse(422, { 'questionnaire.advanced.long_term_sick_leave': ['Vyplňte lekársky dotazník'] })
    if (illnesses.length) refuse(422, { amount: ['Túto sumu nie je možné poistiť.'] })
  }
  return { height, weight, illnesses }
}

type SentBeneficiary = Required<Omit<Beneficiary, 'id'>>
export function beneficiariesOf(sent: SentBeneficiary[]): HeldInsurance['beneficiaries'] {
  if (sent.reduce((total, { pct }) => total + pct, 0) !== 100 || sent.some(({ pct }) => pct < 1))
    refuse(422, { beneficiaries: ['Podiely oprávnených osôb musia byť spolu 100 %.'] })
  if (sent.some((one) => one.relation === 'other' && !(one.firstname && one.surname && one.birthdate)))
    refuse(422, { beneficiaries: ['Vyplňte meno, priezvisko a dátum narodenia oprávnenej osoby.'] })
  return sent.map(({ relation, pct, firstname, surname, birthdate }) => [relation, pct, firstname, surname, birthdate])
}

/** A step of the purchase. `work` returns what it adds to the insurance. No step can be skipped. */
function step(number: number, takes: string, work: (call: SignedCall, begun: HeldInsurance) => object | void) {
  return {
    takes,
    answer(call: SignedCall) {
      const begun = call.person.insurance
      if (begun?.signed_at) refuse(422, 'Životné poistenie už máte.')
      if (!begun || (begun.step ?? 6) < number - 1) return refuse(422, 'Dokončite najprv predchádzajúci krok.')
      call.person.insurance = { ...begun, ...work(call, begun), step: number }
      return { data: insuranceOf(call.world, call.person.insurance) }
    },
  }
}

const papers = {
  partner: {
    ipid: { sk: 'Informačný dokument o poistnom produkte', en: 'Insurance product information document' },
    conditions: { sk: 'Všeobecné poistné podmienky', en: 'General insurance conditions' },
    claim: { sk: 'Oznámenie poistnej udalosti', en: 'Notice of an insured event' },
    privacy: { sk: 'Memorandum o ochrane súkromia', en: 'Privacy memorandum' },
  },
  kelvo: {
    mediation: { sk: 'Informácie o finančnom sprostredkovaní', en: 'Information on financial mediation' },
    'data-protection': { sk: 'Zásady ochrany osobných údajov', en: 'Personal data protection policy' },
  },
}
/** Returns the titles of the documents by their address. */
const papersOf =
  (whose: keyof typeof papers) =>
  ({ locale }: SignedCall) =>
    Object.fromEntries(
      Object.entries(papers[whose]).map(([slug, titles]) => [
        `https://docs.kelvo.example/${slug}.pdf`,
        inLanguage(titles, locale),
      ]),
    )

export const insurancePurchase: Routes = {
  'A GET /api/v1/auth/insurance/docs/static/partner': papersOf('partner'),
  'A GET /api/v1/auth/insurance/docs/static/kelvo': papersOf('kelvo'),
  'A GET /api/v1/auth/insurance/docs/dynamic/confirmation.pdf/base64': ({ world, person }) =>
    pdf(['Potvrdenie o zaradení do poistenia', fullName(person), dotted(dayOf(now(world)))]).toString('base64'),
  'A POST /api/v1/auth/insurance/registration/step-1': {
    takes: 'amount package_key questionnaire consent',
    answer({ world, person, body }) {
      if (person.insurance?.signed_at) refuse(422, 'Životné poistenie už máte.')
      const { kelvo, insurance_company } = body.consent?.health_data ?? {}
      if (!kelvo || !insurance_company) refuse(422, 'Bez vášho súhlasu vás nemôžeme poistiť.')
      person.insurance = {
        signed_at: null,
        account: null,
        beneficiaries: [],
        ...person.insurance,
        amount: body.amount,
        package_key: body.package_key,
        knowledge: body.questionnaire.life_insurance_knowledge_and_experience,
        step: 1,
      }
      return { data: insuranceOf(world, person.insurance) }
    },
  },
  'A POST /api/v1/auth/insurance/registration/step-2': step(2, 'questionnaire', ({ body }, begun) =>
    healthOf(begun, body.questionnaire),
  ),
  'A POST /api/v1/auth/insurance/registration/step-3': step(3, 'beneficiaries', ({ body }) => ({
    beneficiaries: beneficiariesOf(body.beneficiaries),
  })),
  'A POST /api/v1/auth/insurance/registration/step-4': step(4, 'agreement', ({ body }) => {
    if (body.agreement !== 1) refuse(422, 'Potvrďte poistné podmienky.')
  }),
  'A POST /api/v1/auth/insurance/registration/step-5': step(5, 'signature', ({ world, person, body }) => {
    if (body.signature !== 1) refuse(422, 'Zmluva nie je podpísaná.')
    sendCode(world, person, 'insurance', 'sms')
  }),
  'A POST /api/v1/auth/insurance/registration/step-6': step(6, 'verification', ({ world, person, body }) => {
    useCodes(world, person, 'insurance', { sms: body.verification.code })
    const signed_at = dayOf(now(world))
    const account = nextNumber(world, person)
    person.accounts.push({
      number: account,
      id: Number(account),
      type: 'insurance',
      name: 'Životné poistenie',
      currency: 'EUR',
      opened: signed_at,
      strategy: 0,
      years: 0,
      target: 0,
      movements: [],
    })
    return { signed_at, account }
  }),
  'A POST /api/v1/auth/insurance/registration/step-6/resend': {
    takes: '',
    answer: ({ world, person }) => sendCode(world, person, 'insurance', 'sms'),
  },
}
