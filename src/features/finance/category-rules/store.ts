import { defineStore } from 'pinia'
import { onSignOut } from '../../../session/sign-out'
import type { CategoryRule, RuleDraft } from './records'

export const useRulesStore = defineStore('rules', {
  state: () => ({
    /** The rules of the last response. */
    rules: [] as CategoryRule[],
    /** Changes of the open rule. They are kept while a picker is open. */
    newRuleData: {} as RuleDraft,
  }),
})

onSignOut(() => useRulesStore().$reset())
