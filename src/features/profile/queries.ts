import { ensure } from '../../core/http'
import { queryClient, useCachedQuery } from '../../core/query'
import { userApi } from '../../session/api'
import { clientQuery } from '../../session/user'
import { documentsApi, verificationApi } from './api'

export const verificationQuery = {
  queryKey: ['accountVerificationStatusData'],
  queryFn: () => verificationApi.getVerificationStatus(),
}
export const useVerificationStatus = () => useCachedQuery(() => verificationQuery)

/** Everything that the screen about the checks shows. It also updates the home screen. */
export const useChecks = () =>
  useCachedQuery(() => ({
    queryKey: ['checks'],
    async queryFn() {
      const [status, client, personalData, { has_identity_verified_by_agent }] = await Promise.all([
        queryClient.fetchQuery({ ...verificationQuery, retry: false }),
        queryClient.fetchQuery({ ...clientQuery, retry: false }),
        userApi.getPersonalData(),
        verificationApi.getIdentityStatus(),
      ])
      return {
        status,
        code: client.identity_verification_status_code,
        byAgent: has_identity_verified_by_agent,
        identity_id: personalData.identity_id ?? '',
        email: personalData.email ?? '',
        phone: `${personalData.phone_prefix ?? ''}${personalData.phone ?? ''}`,
      }
    },
  }))

export const useDocuments = (type: () => string) =>
  useCachedQuery(() => ({
    queryKey: ['accountDocuments', type()],
    async queryFn() {
      const documents = await documentsApi.getDocumentsByType(type())
      ensure(Array.isArray(documents)) // otherwise it looks like there are none
      return documents
    },
  }))
