import type { HeldInsurance } from '../people.ts'
import { refuse, type Routes, type SignedCall } from '../routes.ts'
import { askForCodes, beginChange, changeUnderWay, useChangeCodes } from './changes.ts'
import { insuranceOf } from './insurance.ts'
import { beneficiariesOf, healthOf } from './insurance-purchase.ts'

const signedInsurance = ({ insurance }: SignedCall['person']) =>
  insurance?.signed_at ? insurance : refuse(422, 'Životné poistenie ešte nemáte.')

/** Sends a code. The change happens when the client confirms it. */
function changeAfterCode(takes: string, change: (body: any, insurance: HeldInsurance) => Partial<HeldInsurance>) {
  return {
    takes,
    answer(call: SignedCall) {
      const insurance = signedInsurance(call.person)
      const wanted = { ...insurance, ...change(call.body, insurance) }
      askForCodes(call, beginChange(call, 'insurance', { insurance: wanted }))
      return { data: insuranceOf(call.world, insurance) }
    },
  }
}
const openChange = ({ person }: SignedCall) => changeUnderWay(person, 'insurance') ?? refuse(404, 'Žiadosť sa nenašla.')
const sizes = 's m l xl'.split(' ')

/** Changes of an existing insurance. */
export const insuranceChanges: Routes = {
  'A POST /api/v1/auth/insurance/change/coverage': changeAfterCode(
    'package_key amount questionnaire',
    (body, insurance) => {
      const wanted = { package_key: body.package_key, amount: Number(body.amount) }
      const grows =
        wanted.amount > insurance.amount || sizes.indexOf(wanted.package_key) > sizes.indexOf(insurance.package_key)
      return { ...wanted, ...(grows && healthOf(wanted, body.questionnaire)) }
    },
  ),
  'A POST /api/v1/auth/insurance/change/beneficiaries': changeAfterCode('beneficiaries', (body) => ({
    beneficiaries: beneficiariesOf(body.beneficiaries),
  })),
  'A POST /api/v1/auth/insurance/change/verification/verify': {
    takes: 'verification',
    answer(call) {
      const { person, world, body } = call
      const change = openChange(call)
      useChangeCodes(call, change, { sms: body.verification.code })
      Object.assign(person, change.to)
      person.changes = person.changes!.filter((other) => other !== change)
      return { data: insuranceOf(world, person.insurance!) }
    },
  },
  'A POST /api/v1/auth/insurance/change/verification/resend': {
    takes: '',
    answer: (call) => void askForCodes(call, openChange(call)),
  },
}
