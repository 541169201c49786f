import { useAnswer } from '../../core/query'
import { verificationApi } from './api'

export const useVerificationStatus = () =>
  useAnswer(() => ({ queryKey: ['accountVerificationStatusData'], queryFn: verificationApi.getVerificationStatus }))
