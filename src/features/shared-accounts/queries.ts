import { outdate, useCachedQuery } from '../../core/query'
import { connectionsApi, type ConnectionState } from './api'

export const connectionsQuery = (state: ConnectionState) => ({
  queryKey: ['connections', state],
  queryFn: () => connectionsApi.getConnections(state),
})

/** Who shows the client their accounts, and who sees the client's. The other side may change that at any time. */
export const useConnections = (state: () => ConnectionState) =>
  useCachedQuery(() => ({ ...connectionsQuery(state()), staleTime: 0 }))

/** Every screen that shows connections asks for them anew. */
export const forgetConnections = () => outdate(['connections'])
