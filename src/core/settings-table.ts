import { VALID_LANGUAGES } from './languages.ts'

/**
 * Every address, key and build value of the app. The values here are the sandbox's. A build for the stores
 * (`vite build --mode store`) takes each one from an environment variable of the same name, and stops when one is
 * missing or wrong.
 */
export const sandboxSettings = {
  /** The investment server. */
  apiBaseUrl: '/investment',
  /** The address that refreshes the session token; normally the investment server again. */
  API_HOST: '/investment',
  /** The finance server, with the data of the coach. */
  pfmBaseUrl: '/finance',
  /** Where the page of a bank leads back to: a link that opens the app at the first screen of the coach. */
  pfmReturnToUrl: '/#/pfm/dashboard',
  /** Terms and privacy policy of the company that links the banks. The app adds the language at the end. */
  bankLinkTermsUrl: '/_sandbox/web/bank-link/terms.pdf?lang=',
  bankLinkPrivacyUrl: '/_sandbox/web/bank-link/privacy.pdf?lang=',
  /** The firm's web site, its documents and help pages. */
  webBaseUrl: '/_sandbox/web',
  /** Job offers: the page in Slovak, and the one for all other languages. */
  slovakCareersUrl: 'https://kariera.kelvo.example',
  careersUrl: 'https://careers.kelvo.example',
  /** Payment links that the phone's banking apps open. */
  payMeBaseUrl: 'https://payme.example.test/',
  /** The address of the flags, such as country-flag-icons/3x2/SK.svg. Empty: the app's own flags. */
  flagBaseUrl: '',
  clientServiceEmail: 'klient@kelvo.example',
  /** With the "@". Agents with such an address work for the firm itself. */
  firmEmailDomain: '@kelvo.example',
  /** The address for orders on paper: company, street, city. */
  postalAddress: 'Kelvo, o. c. p., a. s.\nNábrežná 12\n811 02 Bratislava',
  /** The firm's number in the register of companies, and that of its pension product in the European register. */
  companyNumber: '99 000 001',
  peppNumber: '990000000001',
  peppRegisterUrl: 'https://pepp-register.example.test/',
  /** The office on a map. */
  officeMapUrl: 'https://maps.example.test/?q=Kelvo,+N%C3%A1bre%C5%BEn%C3%A1+12,+Bratislava',
  /** The accounts that clients pay into, one per line: currency, bank, IBAN and SWIFT, separated by commas. */
  collectionAccounts: [
    'EUR, Vzorová banka, SK48 9999 0000 0090 0000 0011, VZORSKBX',
    'EUR, Primjer banka, HR69 9999 0009 0000 0005 5, VZORHRXX',
    'CZK, Vzorová banka, CZ44 9999 0000 0090 0000 0022, VZORCZXX',
    'HUF, Vzorová banka, HU20 9999 0000 9000 0000 3300 0000, VZORHUXX',
    'PLN, Vzorová banka, PL06 9999 0000 0000 0090 0000 0044, VZORPLXX',
  ].join('\n'),
  BUILD_VERSION: '2.0.0',
  /** The year shown in the menu. Empty: the current year. */
  BUILD_YEAR: '',
  /** Marks texts that are missing in the catalogs. */
  TRANSLATION_DEBUG: false,

  LOGGLY_TOKEN: 'sandbox',
  logScriptUrl: '/_sandbox/log.js',
  /** The hash for the `integrity` of a script, such as "sha384-…". Only the sandbox uses the script unchecked. */
  logScriptHash: '',
  /** The video player of articles. Its hash may be empty, because its maker changes it at any time. */
  videoScriptUrl: 'https://www.youtube.com/iframe_api',
  videoScriptHash: '',
  /** Hosts of videos that articles may show in a frame, separated by a space. */
  videoHosts: 'www.youtube.com www.youtube-nocookie.com',
  chatEndpoint: '/_sandbox',
  chatScriptPath: 'chat.js',
  chatScriptHash: '',

  EXPONEA_PROJECT_TOKEN: 'sandbox',
  EXPONEA_AUTH_TOKEN: 'sandbox',
  EXPONEA_ALLOW_TRACKING: true,
  engagementBaseUrl: 'https://engagement.example.test',
  engagementAppGroup: 'group.sk.kelvo.app',
}

export type Settings = typeof sandboxSettings

/**
 * Hosts that the app may show in a frame: videos, and what the chat widget opens. The policy in index.html lists them.
 */
export function frameHosts({ videoHosts, chatEndpoint }: Settings) {
  const videos = videoHosts.split(' ').map((host) => `https://${host}`)
  return (URL.canParse(chatEndpoint) ? [...videos, new URL(chatEndpoint).origin] : videos).join(' ')
}

const mayBeEmpty = ['flagBaseUrl', 'BUILD_YEAR', 'videoScriptHash']
const isAddress = (value: string) => /^https:\/\/\S+$/.test(value) && URL.canParse(value)
/** The app adds the language and the page: "/sk/blog". */
const isSite = (address: string) => !RegExp(`[?#]|/(${VALID_LANGUAGES.join('|')})?$`).test(address)
/** The native projects declare such addresses: see `linkedPages` in scripts/phone/declarations.ts. */
const opensCoach = (address: string) => {
  const { pathname } = new URL(address)
  return /^(\/[^/]+){0,2}\/pfm\/dashboard$/.test(pathname)
}

/** Says what is wrong with a value for a build for the stores. */
function faultOf(name: keyof Settings, value = '') {
  if (!value) return mayBeEmpty.includes(name) ? undefined : 'is missing or empty'
  if (typeof sandboxSettings[name] === 'boolean')
    return ['true', 'false'].includes(value) ? undefined : 'must be "true" or "false"'
  if (name.endsWith('Hash')) return /^sha(256|384|512)-/.test(value) ? undefined : 'must be a hash such as "sha384-…"'
  if (/Url$|^API_HOST$|^chatEndpoint$/.test(name) && !isAddress(value)) return 'must be an address with "https://"'
  if (name === 'webBaseUrl' && !isSite(value))
    return 'must be like "https://www.kelvo.example", without "/" or a language at the end'
  if (name === 'BUILD_VERSION' && !/^\d+(\.\d+){0,2}$/.test(value)) return 'must be like "2.0.0"'
  if (name === 'pfmReturnToUrl' && !opensCoach(value))
    return 'must be like "https://www.kelvo.example/pfm/dashboard", or it does not open the app'
}

/** The settings of a build for the stores: all values come from the environment. */
export function storeSettings(environment: Record<string, string | undefined>): Settings {
  const names = Object.keys(sandboxSettings) as (keyof Settings)[]
  const faults = names.flatMap((name) => {
    const fault = faultOf(name, environment[name])
    return fault ? `\n  ${name} ${fault}` : []
  })
  if (faults.length)
    throw new Error(`Missing or wrong environment variables for a build for the stores:${faults.join('')}`)
  const value = (name: keyof Settings) =>
    typeof sandboxSettings[name] === 'boolean' ? environment[name] === 'true' : (environment[name] ?? '')
  return Object.fromEntries(names.map((name) => [name, value(name)])) as Settings
}
