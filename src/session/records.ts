import type { Language } from '../core/languages'

/** The signed-in client; empty until it has been loaded. */
export interface ClientInfo {
  email: string
  firstname: string | null
  surname: string | null
  /** Prefix and number without blanks. */
  full_phone: string | null
  /** The language stored on the server. The app switches to it after an unlock. */
  locale: Language
  currency_code: string
  country_iso: string | null
  tax_country_iso: string | null
  /** Null: no account of the firm's own brand. */
  ledra_user_id: number | null
  /** Null until the first deposit. */
  ledra_user_activated_at: string | null
  /** Id in the second brand. */
  quillon_client_id: number | null
  can_add_account: boolean
  can_share_invitation_links: boolean
  can_receive_newsletter: boolean
  has_insurance_available: boolean
  /** Has the Polish form of the pension product. */
  has_oipe: boolean
  contract_signed_at: string | null
  pepp_contract_signed_at: string | null
  /** Two or three letters: document, identity, and the kind of check. */
  identity_verification_status_code: string | null
  /** The personal agent. */
  agent_l3: { full_name: string; phone: string; email: string; photo_url: string; has_pepp_available: boolean } | null
}

/** A client (the host) shows their accounts to another one (the guest). */
export interface HostConnection {
  /** The connection's own id, not the host's. */
  id: number
  host?: { id: number; firstname: string | null; surname: string | null; email: string }
  /** Missing until the invitation is accepted. */
  guest?: { firstname: string | null; surname: string | null; email: string }
  /** The address that the invitation was sent to. Used until `guest` is known. */
  guest_email?: string
  name?: string
  deposit_consent: boolean
}

export interface LoginResponse {
  response: {
    token: string
    user: {
      client: Pick<ClientInfo, 'ledra_user_id' | 'quillon_client_id' | 'locale'> & {
        onboarding_primary_pending_hash: string | null
      }
    }
  }
}

/** Something that the client started outside the app and confirms in it. */
export interface PendingVerification {
  hash: string
  expire_at: string
}
