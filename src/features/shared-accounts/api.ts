import { ensure, path, wHttp } from '../../core/http'
import type { HostConnection } from '../../session/records'

/** Invited and not answered yet, or agreed on. */
export type ConnectionState = 'pending' | 'accepted'
export interface ConnectionLists {
  /** Somebody shows the client their accounts. */
  received: HostConnection[]
  /** The client shows somebody their own. */
  granted: HostConnection[]
}

export const connectionsApi = {
  async getConnections(state: ConnectionState): Promise<ConnectionLists> {
    const lists = await wHttp.get_auth<Partial<ConnectionLists>>(`api/v1/auth/connections/${state}`)
    ensure(lists && (lists.received || lists.granted)) // an empty list may be left out, but not both
    return { received: lists.received ?? [], granted: lists.granted ?? [] }
  },
  shareAccount: (invitation: { guest_email: string; relation: string }) =>
    wHttp.post_auth<{ success: boolean; message: string }>('api/v1/auth/connections', invitation),
  /** The guest accepts or refuses an invitation, or leaves what was shared. */
  answerRequest: (id: number, answer: 'accept' | 'reject') =>
    wHttp.put_auth(path`/api/v1/auth/connections/${id}/${answer}`),
  /** The host takes back an invitation, or ends the share. */
  removeSharedAccount: (id: number) => wHttp.delete_auth(path`api/v1/auth/connections/${id}`),
}
