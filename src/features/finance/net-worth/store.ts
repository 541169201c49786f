import { defineStore } from 'pinia'
import { onSignOut } from '../../../session/sign-out'

/** What is being added to the statement, or changed. */
interface AssetLiabilityDraft {
  isAsset?: boolean
  isEdit?: boolean
  /** How many screens lie between the editor and where it was opened; negative. */
  stepsBack?: number
}

export const useNetWorthStore = defineStore('networth', {
  state: () => ({ newAssetLiability: null as AssetLiabilityDraft | null }),
  getters: {
    isEdit: ({ newAssetLiability }) => newAssetLiability?.isEdit,
    nwStepsToGoBack: ({ newAssetLiability }) => newAssetLiability?.stepsBack,
  },
})

onSignOut(() => useNetWorthStore().$reset())
