import { platform } from './device'
import type { Details, Listeners, Native } from './engagement'

const result = (response: Promise<{ result: any }>) => response.then((r) => r.result)

/** The operations of `Exponea` without a caller. The firm wants to keep them. */
export const unusedOperations = (native: Native, listeners: Listeners) => ({
  /** @deprecated */
  checkPushSetup: () => native.checkPushSetup!(),
  /** @deprecated */
  getFlushMode: () => result(native.getFlushMode!()),
  /** @deprecated */
  setFlushMode: (flushingMode: string) => native.setFlushMode!({ flushingMode }),
  /** @deprecated */
  getFlushPeriod: () => result(native.getFlushPeriod!()),
  /** @deprecated */
  setFlushPeriod: (period: number) => native.setFlushPeriod!({ period }),
  /** @deprecated */
  getLogLevel: () => result(native.getLogLevel!()),
  /** @deprecated */
  getDefaultProperties: () => result(native.getDefaultProperties!()),
  /** @deprecated */
  setDefaultProperties: (properties: Details) => native.setDefaultProperties!({ properties }),
  /** @deprecated */
  trackSessionStart: (timestamp: number) => native.trackSessionStart!({ timestamp }),
  /** @deprecated */
  trackSessionEnd: (timestamp: number) => native.trackSessionEnd!({ timestamp }),
  /** @deprecated */
  fetchConsents: () => result(native.fetchConsents!()),
  /** @deprecated */
  fetchRecommendations: (options: Details) => result(native.fetchRecommendations!({ options })),
  /** @deprecated */
  async removePushOpenedListener() {
    listeners.opened = undefined
    await native.onPushOpenedListenerRemove!()
  },
  /** @deprecated */
  async removePushReceivedListener() {
    listeners.received = undefined
    await native.onPushReceivedListenerRemove!()
  },
  /** @deprecated */
  async requestIosPushAuthorization() {
    if (platform() !== 'ios') throw new Error('requestIosPushAuthorization is only available on iOS!')
    return result(native.requestPushAuthorization!())
  },
})
