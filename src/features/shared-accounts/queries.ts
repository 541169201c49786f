import { useAnswer } from '../../core/query'
import { connectionsApi } from './api'

/** Who shows the client their accounts, and who sees the client's. */
export const useConnections = () =>
  useAnswer(() => ({ queryKey: ['connections'], queryFn: connectionsApi.getConnections }))
