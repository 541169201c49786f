import { Device } from '@capacitor/device'
import { AppTrackingTransparency } from '@capgo/capacitor-app-tracking-transparency'
import { isPhone, pageStorage, platform } from './device'
import { Exponea, EXPONEA_CONFIG, KelvoPlugin } from './engagement'
import { logFailure } from './log'
import { settings } from './settings'
import { language } from './texts'

type Details = Record<string, unknown>

const aboutDevice = ['device', 'OS', 'osVersion', 'lang', 'appVersion'] as const
const aboutApp = ['lang', 'appVersion'] as const
/** Fields that are added to an event, besides those that the caller passes. */
const added: Record<string, readonly (typeof aboutDevice)[number][]> = {
  app_login: aboutDevice,
  app_paired: aboutDevice,
  app_unpaired: aboutDevice,
  app_page_visit: aboutDevice,
  consent: aboutApp,
  app_content: aboutApp,
}

async function describe() {
  const { model, operatingSystem, osVersion } = await Device.getInfo()
  const appVersion = settings.BUILD_VERSION || '2.0.0'
  return { device: model, OS: operatingSystem, osVersion, appVersion, lang: language() }
}
const isApple = async () => (await Device.getInfo()).manufacturer === 'Apple'

/** Sends every event of the app to the customer-engagement platform. Outside a phone it does nothing. */
class Tracking {
  private pushToken = ''

  /** `readCookie` lets the session store the platform's cookie. It runs at the same time as the setup. */
  async init(readCookie: () => Promise<unknown>) {
    if (!isPhone()) return
    try {
      if (await Exponea.isConfigured()) return
      const config = await this.modifyExponeaConfigForAndroid({ ...EXPONEA_CONFIG })
      await Promise.all([Exponea.configure(config), Exponea.setLogLevel('OFF'), readCookie()])
      Exponea.flushData().catch(logFailure) // the start of the app must not wait for a response
    } catch (failure) {
      logFailure(failure)
    }
  }

  async modifyExponeaConfigForAndroid(config: Details) {
    if (platform() === 'android') config.android = { pushIcon: (await KelvoPlugin.getPushIcon()).pushIcon }
    return config
  }

  /** Asks the system for permission at every call. */
  async isTrackingAllowed() {
    if (!isPhone()) return false
    const allowed = !(await isApple()) || (await AppTrackingTransparency.requestPermission()).status === 'authorized'
    return allowed && settings.EXPONEA_ALLOW_TRACKING === true
  }

  setNotificationToken(token: string) {
    this.pushToken = token
  }

  async identifyCustomer(customerIds: Details, properties: Details) {
    if (!isPhone()) return
    const contact = { ...properties }
    if (await isApple()) {
      const applePushToken = pageStorage.get('APN_TOKEN')
      if (applePushToken) {
        Object.assign(contact, { apple_push_notification_id: applePushToken, google_push_notification_id: '' })
        await Exponea.trackPushToken('')
      }
    } else if (this.pushToken) {
      contact.google_push_notification_id = this.pushToken
      await Exponea.trackPushToken(this.pushToken)
    }
    await Exponea.identifyCustomer(customerIds, contact)
    await Exponea.trackEvent('app_push_token_updated', { ...(await describe()), ...customerIds, ...contact })
  }

  /** Resolves with false if the platform did not accept the event. Never fails. */
  async track(eventName: string, properties: Details = {}) {
    if (!isPhone()) return true
    try {
      const about = added[eventName] ? await describe() : undefined
      const extra = (added[eventName] ?? []).map((field) => [field, about![field]])
      await Exponea.trackEvent(eventName, { ...Object.fromEntries(extra), ...properties })
      return true
    } catch (failure) {
      logFailure(failure)
      return false
    }
  }
}

export const ExponeaTracking = new Tracking()
