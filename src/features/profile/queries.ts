import { useAnswer } from '../../core/query'
import { verificationApi } from './api'

export const verificationQuery = {
  queryKey: ['accountVerificationStatusData'],
  queryFn: () => verificationApi.getVerificationStatus(),
}
export const useVerificationStatus = () => useAnswer(() => verificationQuery)
