import type { Guard } from '../../core/screen'
import { useUserStore } from '../../session/user'

/** The sign-in is only in memory until the SMS code is entered. After a reload it starts again. */
export const CodeGuard: Guard = () => Boolean(useUserStore().JWTBefore2FA) || { name: 'Login' }
