import { useQuery } from '@tanstack/vue-query'
import { preferences } from '../../core/device'
import { queryClient, useAnswer } from '../../core/query'
import { onboardingApi, onboardingPaymentApi } from './api'
import { useOnboardingStore } from './store'

/** The store holds what it finds. */
export function useOnboardingInProgress() {
  const onboarding = useOnboardingStore()
  const queryFn = async () => (onboarding.onboardingInfo = (await onboardingApi.getOnboardingInProgress()).data ?? null)
  return useAnswer(() => ({ queryKey: ['onboardingInProgress'], queryFn }))
}

/** The call ends the onboarding and is taken once. Whoever comes back to the payment finds both as they were. */
export function useFirstPayment(id_hash: string) {
  const store = useOnboardingStore()
  return useQuery({
    queryKey: ['firstPayment', id_hash],
    async queryFn() {
      if (!store.onboardingInfo?.id_hash) await store.retrieveonboardingInfo() // after a reload
      const { onboardingInfo: onboarding } = store
      if (onboarding?.id_hash !== id_hash) throw new Error('Another onboarding is open.')
      const { data: payment } = await onboardingPaymentApi.getData(id_hash)
      if (!payment?.iban) throw new Error('The answer holds no payment.')
      await preferences.remove('OnboardingInProgress')
      await queryClient.invalidateQueries({ queryKey: ['onboardingInProgress'], refetchType: 'none' })
      return { onboarding, payment }
    },
    ...{ enabled: Boolean(id_hash), staleTime: Infinity, gcTime: Infinity, retry: false },
  })
}
