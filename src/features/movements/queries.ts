import { type Ref, unref } from 'vue'
import { dayOf } from '../../core/dates'
import { useCachedQuery } from '../../core/query'
import { language } from '../../core/texts'
import { movementsApi } from './api'
import { typesByCategory } from './figures'

const retrieveAccountTransactions = async (number: string, from: string, to: string) =>
  Object.values(await movementsApi.getAccountTransactions(number, from, to))

/** Each list loads again, because old data would look like the result of the new search. */
export const useTransactions = (number: string, days: Ref<{ from: string; to: string }>) =>
  useCachedQuery(() => {
    const { from, to } = days.value
    return {
      queryKey: ['transactions', number, from, to, language()],
      queryFn: () => retrieveAccountTransactions(number, from, to),
      isForForm: true,
      staleTime: Infinity,
    }
  })

/**
 * All types of movements that an account has had. The search loads them each time, because there may be a new type. The
 * screens after the search use its response, with `staleTime` Infinity.
 */
export const useTransactionTypes = (number: Ref<string> | string, staleTime = 0) =>
  useCachedQuery(() => {
    const of = unref(number)
    return {
      queryKey: ['transactionTypes', of, language()],
      queryFn: async () => typesByCategory(await retrieveAccountTransactions(of, dayOf(0), dayOf())),
      staleTime,
    }
  })
