/** The state of the checks of a client. */
export interface ClientVerificationStatus {
  has_identity_verified: boolean
  has_email_verified: boolean
  has_phone_verified: boolean
  has_document_uploaded: boolean
  has_identity_uploaded: boolean
  has_document_expired: boolean
  /** False while a change of the personal data waits for approval. */
  has_document_verification_available?: boolean
}

export interface ClientDocument {
  hash: string
  /** Can be a key of the catalog. */
  title: string
}
