import shell from '../../capacitor.config.ts'
import { storeSettings } from '../../src/core/settings-table.ts'
import { writeAndroid } from './android.ts'
import { writeIos } from './ios.ts'

/** Writes into the native project what the app needs besides the shell's template. */
export function complete(platform: 'ios' | 'android') {
  const { webBaseUrl, pfmReturnToUrl, engagementAppGroup: appGroup } = storeSettings(process.env)
  const hosts = [...new Set([webBaseUrl, pfmReturnToUrl].map((address) => new URL(address).host))]
  const { appId, backgroundColor: background } = shell
  if (platform === 'ios') writeIos({ appId, appGroup, hosts })
  else writeAndroid({ appId, background, hosts })
}
