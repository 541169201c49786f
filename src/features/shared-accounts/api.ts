import { wHttp } from '../../core/http'
import type { HostConnection } from '../../session/records'

export const connectionsApi = {
  getConnections: () =>
    wHttp.get_auth<{ received: HostConnection[]; granted: HostConnection[] }>('api/v1/auth/connections/accepted'),
}
