import { ensure } from '../../core/http'
import { useCachedQuery } from '../../core/query'
import { documentsApi, verificationApi } from './api'

export const verificationQuery = {
  queryKey: ['accountVerificationStatusData'],
  queryFn: () => verificationApi.getVerificationStatus(),
}
export const useVerificationStatus = () => useCachedQuery(() => verificationQuery)

/** Shows the known documents and loads them again, because there may be new ones. */
export const useDocuments = (type: () => string) =>
  useCachedQuery(() => ({
    queryKey: ['accountDocuments', type()],
    async queryFn() {
      const documents = await documentsApi.getDocumentsByType(type())
      ensure(Array.isArray(documents)) // otherwise it looks like there are none
      return documents
    },
    staleTime: 0,
  }))
