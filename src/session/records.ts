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
  /** The personal agent, if the client has one. */
  agent_l3?: { full_name: string; phone: string; email: string; photo_url: string; has_pepp_available: boolean } | null
}

/** The client's personal data in the server's format, in an onboarding and in the profile. */
export interface PersonalData {
  email: string | null
  nationality_iso: string | null
  firstname: string | null
  surname: string | null
  birth_name_of_mother: string | null
  birth_name: string | null
  /** "+421" */
  phone_prefix: string | null
  phone: string | null
  birth_number: string | null
  /** Dates can also contain a time, which is ignored: "1986-08-14 00:00:00". */
  birth_date: string | null
  street: string | null
  street_number: string | null
  apartment_number: string | null
  city: string | null
  cityzip: string | null
  country_iso: string | null
  use_correspondent_address: boolean | null
  correspondent_street: string | null
  correspondent_street_number: string | null
  correspondent_apartment_number: string | null
  correspondent_city: string | null
  correspondent_cityzip: string | null
  correspondent_country_iso: string | null
  /** 'OP': identity card, 'pas': passport. */
  identity_type: 'OP' | 'pas' | null
  identity_id: string | null
  identity_valid_to: string | null
  birth_city: string | null
  birth_country_iso: string | null
  tax_country_iso: string | null
  country_and_tax_country_difference_reason: string | null
  wants_pit8c: 0 | 1 | null
  tax_office: string | null
  has_dic: boolean | null
  dic: string | null
  is_from_usa: boolean | null
  us_tax_number: string | null
  is_pep: boolean | null
  is_pep_description: string | null
  identity_document_data_confirmation?: 0 | 1
}

/** A client (the host) shows their accounts to another one (the guest). */
export interface HostConnection {
  /** The connection's own id, not the host's. */
  id: number
  /** Missing in invitations that the client has sent. */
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
