import { BiometricAuth, BiometryType } from '@aparajita/capacitor-biometric-auth'
import { logFailure } from '../../core/log'

export type BiometryPicture = 'face-id' | 'touch-id'

const faces = [BiometryType.faceId, BiometryType.faceAuthentication]
const fingers = [BiometryType.touchId, BiometryType.fingerprintAuthentication]

export const pictureOf = (kind: BiometryType): BiometryPicture => (faces.includes(kind) ? 'face-id' : 'touch-id')
export function nameOf(kind: BiometryType) {
  if (fingers.includes(kind)) return 'Touch ID'
  return [...faces, BiometryType.irisAuthentication].includes(kind) ? 'Face ID' : 'Face ID/Touch ID'
}

/** The phone looks whether it is its owner. False also when they would rather not. */
export async function isVerified() {
  try {
    await BiometricAuth.authenticate({ reason: 'For easy log in' })
    return true
  } catch (failure) {
    logFailure(failure)
    return false
  }
}
