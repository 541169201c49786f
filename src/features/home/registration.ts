import type { TextKey } from '../../core/texts'
import type { ClientVerificationStatus } from '../profile'

interface Alert {
  heading: TextKey
  description?: TextKey
  buttonText: TextKey
}

const incomplete = {
  heading: 'Neúplná registrácia',
  description: 'Od toho aby ste sa stali investorom vás delí už len pár jednoduchých a rýchlych krokov',
  buttonText: 'Dokončiť',
} satisfies Alert

/** The steps that are missing to verify the client. `code` contains an N for each check that failed or is missing. */
export function registrationAlert(
  status: ClientVerificationStatus | undefined,
  code: string | null | undefined,
): Alert | undefined {
  if (!status) return
  if (!status.has_identity_verified || !status.has_email_verified || !status.has_phone_verified) return incomplete
  if (!status.has_document_uploaded || !status.has_identity_uploaded || code?.includes('N'))
    return { ...incomplete, description: undefined }
  if (status.has_document_expired)
    return {
      heading: 'Platnosť vášho preukazu totožnosti vypršala.',
      description: 'Platnosť vášho preukazu totožnosti vypršala. Je nutné nahrať nový dokument.',
      buttonText: 'Nahrať',
    }
}
