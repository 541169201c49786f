import type { Guard } from '../../core/screen'
import { useUserStore } from '../../session/user'

/** The sign-in that waits for its code is only in memory: after a reload it begins again. */
export const CodeGuard: Guard = () => Boolean(useUserStore().JWTBefore2FA) || { name: 'Login' }
