import { sendChange, watchForNew } from '../../core/send-change'
import { connectionsApi, type ConnectionState } from './api'

async function isListed(state: ConnectionState, id: number) {
  const { received, granted } = await connectionsApi.getConnections(state)
  return [...received, ...granted].some((connection) => connection.id === id)
}
const isGone = async (id: number) => !(await isListed('pending', id)) && !(await isListed('accepted', id))

/** The host invites a person. `message` is the server's text, if there is one. */
export async function invite(guest_email: string, relation: string) {
  const email = guest_email.trim().toLowerCase()
  const isInvited = await watchForNew(async () => {
    const { granted } = await connectionsApi.getConnections('pending')
    return granted.filter((invitation) => invitation.guest_email?.toLowerCase() === email).map(({ id }) => id)
  })
  const response = await sendChange(() => connectionsApi.shareAccount({ guest_email, relation }), isInvited)
  if (response?.success) return { isSent: true, message: response.message }
  // This refusal has the status of a success.
  const isSent = !response || (await isInvited())
  return { isSent, message: isSent ? '' : response.message }
}

/** The guest accepts an invitation. */
export const accept = (id: number) =>
  sendChange(
    () => connectionsApi.answerRequest(id, 'accept'),
    () => isListed('accepted', id),
  )
/** The guest rejects an invitation, or ends the connection. */
export const reject = (id: number) =>
  sendChange(
    () => connectionsApi.answerRequest(id, 'reject'),
    () => isGone(id),
  )
/** The host cancels an invitation, or ends the connection. */
export const remove = (id: number) =>
  sendChange(
    () => connectionsApi.removeSharedAccount(id),
    () => isGone(id),
  )
