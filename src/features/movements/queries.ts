import { type MaybeRefOrGetter, type Ref, toValue } from 'vue'
import { dayOf } from '../../core/dates'
import { useCachedQuery } from '../../core/query'
import { language } from '../../core/texts'
import { movementsApi } from './api'
import { typesByCategory } from './figures'

const retrieveAccountTransactions = async (number: string, from: string, to: string) =>
  Object.values(await movementsApi.getAccountTransactions(number, from, to))

export const useTransactions = (number: string, days: Ref<{ from: string; to: string }>) =>
  useCachedQuery(() => {
    const { from, to } = days.value
    return {
      queryKey: ['transactions', number, from, to, language()],
      queryFn: () => retrieveAccountTransactions(number, from, to),
    }
  })

/** All types of movements that an account has had. */
export const useTransactionTypes = (number: MaybeRefOrGetter<string>) =>
  useCachedQuery(() => {
    const of = toValue(number)
    return {
      queryKey: ['transactionTypes', of, language()],
      queryFn: async () => typesByCategory(await retrieveAccountTransactions(of, dayOf(0), dayOf())),
    }
  })
