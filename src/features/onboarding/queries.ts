import { useQuery } from '@tanstack/vue-query'
import { preferences } from '../../core/device'
import { currencyTranslate } from '../../core/formats'
import { ensure } from '../../core/http'
import { invalidate, useCachedQuery } from '../../core/query'
import { accountPaymentApi } from '../bank-details'
import { onboardingApi, onboardingPaymentApi } from './api'
import type { OnboardingInfo, OnboardingPaymentInfo } from './records'
import { pendingQuery, useOnboardingStore } from './store'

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

/** This request ends the onboarding and works only once, so the response is cached with the onboarding. */
export function useFirstPayment(id_hash: string) {
  const store = useOnboardingStore()
  return useQuery({
    queryKey: ['firstPayment', id_hash],
    async queryFn() {
      if (!store.onboardingInfo?.id_hash) await store.retrieveonboardingInfo() // not loaded after a reload of the app
      const { onboardingInfo: onboarding } = store
      if (onboarding?.id_hash !== id_hash) throw new Error('A different onboarding is open.')
      // The contract is signed, so the client must have a PIN from now on. A start without a PIN requires a new
      // sign-in.
      await preferences.set('needsPin', true)
      const payment = await firstPayment(onboarding)
      await preferences.remove('OnboardingInProgress')
      void invalidate(pendingQuery.queryKey)
      return { onboarding, payment }
    },
    enabled: Boolean(id_hash),
    staleTime: 'static',
    gcTime: Infinity,
  })
}
