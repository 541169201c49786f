/** How far the checks of a client have come. */
export interface ClientVerificationStatus {
  has_identity_verified: boolean
  has_email_verified: boolean
  has_phone_verified: boolean
  has_document_uploaded: boolean
  has_identity_uploaded: boolean
  has_document_expired: boolean
  /** Not true while a change of personal data waits for approval. */
  has_document_verification_available?: boolean
}

export interface ClientDocument {
  hash: string
  /** May be a key of the catalogs. */
  title: string
}

/** What of the personal data is verified. */
export type VerifiedData = Record<'identity_id' | 'email' | 'phone_prefix' | 'phone', string | null>
