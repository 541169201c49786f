import { useQuery } from '@tanstack/vue-query'
import { preferences } from '../../core/device'
import { currencyTranslate } from '../../core/formats'
import { ensure } from '../../core/http'
import { invalidate, queryClient, useCachedQuery } from '../../core/query'
import { accountPaymentApi } from '../bank-details'
import { onboardingApi, onboardingPaymentApi } from './api'
import type { OnboardingInfo, OnboardingPaymentInfo } from './records'
import { pendingQuery } from './store'

/** Loads the open onboarding into `onboardingInfo` of the store. */
export const useOnboardingInProgress = () => useCachedQuery(() => pendingQuery)

/** Collects the data of the first payment from the new account. Used if the normal request doesn't work any more. */
async function paymentByAccount(onboarding: Partial<OnboardingInfo>): Promise<OnboardingPaymentInfo> {
  const { currency, currency_code = currency!.currency_code } = onboarding
  const { onetime_amount = null, monthly_amount = null } = onboarding
  const account = currency!.variable_symbol!
  const bank = await accountPaymentApi.fetchBankConnectionInfoByAccInfo(account)
  const amount = String(onetime_amount || monthly_amount)
  return {
    ...bank,
    qr: await accountPaymentApi.getQrCode(account, amount, currency_code),
    name: bank.bank_name || bank.name,
    account_number: bank.account_number ?? null,
    onetime_amount,
    monthly_amount,
    currency_code,
    currency_symbol: currencyTranslate(currency_code),
  }
}
async function firstPayment(onboarding: Partial<OnboardingInfo>) {
  try {
    const { data } = await onboardingPaymentApi.getData(onboarding.id_hash!)
    ensure(data?.iban)
    return data
  } catch (failure) {
    const { data: open } = await onboardingApi.getOnboardingInProgress()
    if (open?.id_hash === onboarding.id_hash) throw failure
    return paymentByAccount(onboarding) // the first request succeeded, but its response was lost
  }
}

const paymentKey = (id_hash?: string) => ['firstPayment', id_hash]
/** This request ends the onboarding and works only once, so the response is cached with the onboarding. */
export const useFirstPayment = (onboarding: OnboardingInfo) =>
  useQuery({
    queryKey: paymentKey(onboarding.id_hash),
    async queryFn() {
      // The contract is signed, so the client must have a PIN from now on. A start without a PIN requires a new
      // sign-in.
      await preferences.set('needsPin', true)
      const payment = await firstPayment(onboarding)
      await preferences.remove('OnboardingInProgress')
      void invalidate(pendingQuery.queryKey)
      return { onboarding, payment }
    },
    staleTime: 'static',
    gcTime: Infinity,
  })
/** The onboarding whose first payment has been loaded since the start of the app. */
export const paidOnboarding = (id_hash?: string) =>
  queryClient.getQueryData<{ onboarding: OnboardingInfo }>(paymentKey(id_hash))?.onboarding
