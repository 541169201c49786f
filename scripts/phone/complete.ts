/*
 * Joins the settings with the code that writes the native projects. `prepare` reads the settings
 * and parses both addresses at once, so a malformed address throws before run.mjs starts the web
 * build. The returned function writes, and needs the project folder to exist by then.
 */
import shell from '../../capacitor.config.ts'
import { storeSettings } from '../../src/core/settings-table.ts'
import { writeAndroid } from './android.ts'
import { writeIos } from './ios.ts'

/** Checks the settings. Returns a function that adds what the app needs to the native project. */
export function prepare(platform: 'ios' | 'android') {
  const { BUILD_VERSION: version, webBaseUrl, pfmReturnToUrl, engagementAppGroup } = storeSettings(process.env)
  const hosts = [...new Set([webBaseUrl, pfmReturnToUrl].map((address) => new URL(address).hostname))]
  const { appId, backgroundColor: background } = shell
  return () => {
    try {
      if (platform === 'ios') writeIos({ appId, version, appGroup: engagementAppGroup, hosts })
      else writeAndroid({ appId, version, background, hosts })
    } catch (failure) {
      const { code, path } = failure as NodeJS.ErrnoException
      // `edit` rethrows errors with a code unchanged, so `code` and `path` still arrive here.
      if (code !== 'ENOENT') throw failure
      const advice = `Or rename the folder "${platform}", run the command again, and copy what you have added by hand.`
      throw new Error(`${path} is missing. Restore it. ${advice}`, { cause: failure })
    }
  }
}
