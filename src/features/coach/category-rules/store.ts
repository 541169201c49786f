import { defineStore } from 'pinia'
import { onSignOut } from '../../../session/sign-out'
import type { RuleDraft } from './records'

export const useRulesStore = defineStore('rules', {
  /** Changes of the open rule. They are kept while a picker is open. */
  state: () => ({ newRuleData: {} as RuleDraft }),
})

onSignOut(() => useRulesStore().$reset())
