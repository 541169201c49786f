import { BiometricAuth, BiometryType } from '@aparajita/capacitor-biometric-auth'
import { platform } from '../../core/device'
import { logFailure } from '../../core/log'
import { t } from '../../core/texts'

export type BiometryPicture = 'face-id' | 'touch-id'

const faces = [BiometryType.faceId, BiometryType.faceAuthentication]
const fingers = [BiometryType.touchId, BiometryType.fingerprintAuthentication]

export const pictureOf = (kind: BiometryType): BiometryPicture => (faces.includes(kind) ? 'face-id' : 'touch-id')
export function nameOf(kind: BiometryType) {
  if (fingers.includes(kind)) return 'Touch ID'
  return [...faces, BiometryType.irisAuthentication].includes(kind) ? 'Face ID' : 'Face ID/Touch ID'
}

/** An iPhone adds its own text in the client's language. Android shows only these texts. */
const question = () =>
  platform() === 'android'
    ? { androidTitle: t('Prihlásenie'), cancelTitle: t('Zrušiť') }
    : { reason: 'For easy log in' }

/** Asks for biometrics. Returns false after an error or if the user cancels. */
export async function scanBiometrics() {
  try {
    await BiometricAuth.authenticate(question())
    return true
  } catch (failure) {
    logFailure(failure)
    return false
  }
}
