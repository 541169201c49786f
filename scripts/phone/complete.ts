import shell from '../../capacitor.config.ts'
import { storeSettings } from '../../src/core/settings-table.ts'
import { writeAndroid } from './android.ts'
import { writeIos } from './ios.ts'

/** Adds what the app needs to the native project that the shell has generated. */
export function complete(platform: 'ios' | 'android') {
  const { BUILD_VERSION, webBaseUrl, pfmReturnToUrl, engagementAppGroup: appGroup } = storeSettings(process.env)
  const version = BUILD_VERSION || '2.0.0'
  const hosts = [...new Set([webBaseUrl, pfmReturnToUrl].map((address) => new URL(address).host))]
  const { appId, backgroundColor: background } = shell
  if (platform === 'ios') writeIos({ appId, version, appGroup, hosts })
  else writeAndroid({ appId, version, background, hosts })
}
