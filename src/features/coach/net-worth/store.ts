import { defineStore } from 'pinia'
import { onSignOut } from '../../../session/sign-out'
import type { AssetLiabilityDraft } from './records'

export const useNetWorthStore = defineStore('networth', {
  /** The item that is being added or changed. */
  state: () => ({ newAssetLiability: null as AssetLiabilityDraft | null }),
  getters: {
    isEdit: ({ newAssetLiability }) => newAssetLiability?.isEdit,
    nwStepsToGoBack: ({ newAssetLiability }) => newAssetLiability?.stepsBack,
  },
})

onSignOut(() => useNetWorthStore().$reset())
