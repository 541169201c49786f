import { ensure } from '../../core/http'
import { useCachedQuery } from '../../core/query'
import { documentsApi, verificationApi } from './api'

export const verificationQuery = {
  queryKey: ['accountVerificationStatusData'],
  queryFn: () => verificationApi.getVerificationStatus(),
}
export const useVerificationStatus = () => useCachedQuery(() => verificationQuery)

/** Shows what is known and asks again: a new statement may have come. */
export const useDocuments = (type: () => string) =>
  useCachedQuery(() => ({
    queryKey: ['accountDocuments', type()],
    async queryFn() {
      const documents = await documentsApi.getDocumentsByType(type())
      ensure(Array.isArray(documents)) // else there would seem to be none
      return documents
    },
    staleTime: 0,
  }))
