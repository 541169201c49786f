/*
 * Catches the ways out of the app and records each in `state.opened`, with how it left and where
 * to. Plugin calls and `window.open` lead to `goOut`, which also shows a browser tab unless the
 * run is automated. Clicked links with a target are passed to `window.open`, while navigations of
 * the page itself are seen by the `navigate` listener.
 */
import { bankingApps } from '../../scripts/phone/declarations.ts'
import { automated, platform, remember, settings, state } from './state.ts'

// Everything that leaves the app: web pages, other apps, the share sheet, the phone's settings.

const { open } = window
/**
 * `open` is the browser's function, saved before `window.open` is replaced below. Calling the
 * replacement here would lead back to `goOut` without end.
 */
export const showTab = (url: string) => void (automated || open.call(window, url, '_blank'))
const note = (how: string, url: string, colour?: string) =>
  remember('opened', [...state.opened, { how, url, ...(colour && { colour }) }])
const apps: Record<string, string> = { 'tel:': 'dial', 'mailto:': 'mail' }
/**
 * The page's address serves as the base, so a relative link such as `/help` can be parsed too. It
 * has no entry in `apps` and gives `undefined`.
 */
const appFor = (url: string) => apps[new URL(url, location.href).protocol]

export function goOut(how: string, url: string, colour?: string) {
  showTab(url)
  return note(how, url, colour)
}

window.open = (address = '', target = '_blank') => {
  const url = String(address)
  // These are not noted here: `location.assign` triggers the `navigate` listener, which records
  // them.
  if (target === '_self' || appFor(url)) location.assign(url)
  else void goOut(target === '_system' ? 'system' : 'window', url)
  return null // in the shell, there is no new window
}
addEventListener('click', (event) => {
  // The composed path also reaches links inside an open shadow root, where `event.target` would
  // name only the host.
  const link = event.composedPath().find((node) => node instanceof HTMLAnchorElement)
  // Links without a target are left to the browser or the app's router, and so are clicks that a
  // handler has already dealt with.
  if (!link?.target || event.defaultPrevented) return
  event.preventDefault()
  window.open(link.href, link.target)
})
window.navigation?.addEventListener('navigate', (event) => {
  const { url, sameDocument } = event.destination
  const app = appFor(url)
  // A `tel:` or `mailto:` address is only recorded, and the page stays where it is.
  if (app) event.preventDefault()
  // Route changes within the document, reloads, steps through the history and downloads do not
  // count as leaving.
  const leaves = !sameDocument && ['push', 'replace'].includes(event.navigationType) && event.downloadRequest === null
  if (app || leaves) void note(app ?? 'self', url)
})

async function openSettings(page: string) {
  await note('settings', page)
  return { status: true }
}

export const addresses = {
  Browser: {
    open: ({ url, toolbarColor }: { url: string; toolbarColor?: string }) => goOut('in-app', url, toolbarColor),
  },
  NativeSettings: {
    open: ({ optionAndroid, optionIOS }: { optionAndroid: string; optionIOS: string }) =>
      openSettings(platform === 'ios' ? optionIOS : optionAndroid),
    openAndroid: ({ option }: { option: string }) => openSettings(option),
    openIOS: ({ option }: { option: string }) => openSettings(option),
  },
}

export const launcher = {
  AppLauncher: {
    /** Returns false for an app that the native project does not declare, even if it is installed. */
    canOpenUrl({ url }: { url: string }) {
      const isDeclared = bankingApps.some((app) => platform !== 'web' && app[platform] === url)
      return { value: isDeclared && settings().bankingApps }
    },
    async openUrl({ url }: { url: string }) {
      await goOut('system', url)
      return { completed: true }
    },
  },
}

export const share = {
  Share: {
    async share({ title, text, url }: { title: string; text?: string; url?: string }) {
      const { share } = settings()
      // The text and the address are joined with a space, and a missing one is skipped. On Android
      // the call then still throws, so the clipboard changes but `shared` does not.
      if (share === 'copied') await remember('clipboard', [text, url].filter(Boolean).join(' '))
      // Android can't distinguish the two.
      if (share === 'cancelled' || (share === 'copied' && platform === 'android')) throw new Error('Share canceled')
      await remember('shared', [...state.shared, { title, text, url }])
      return { activityType: '' }
    },
  },
}
