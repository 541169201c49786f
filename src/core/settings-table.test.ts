import { expect, test } from 'vitest'
import { sandboxSettings, storeSettings } from './settings-table'

const addresses = Object.keys(sandboxSettings).filter((name) => /Url$|^API_HOST$|^chatEndpoint$/.test(name))
const firm = {
  ...Object.fromEntries(Object.entries(sandboxSettings).map(([name, value]) => [name, String(value)])),
  ...Object.fromEntries(addresses.map((name) => [name, 'https://www.firm.test'])),
  pfmReturnToUrl: 'https://www.firm.test/sk/pfm/dashboard',
  logScriptHash: 'sha384-log',
  chatScriptHash: 'sha384-chat',
}

test('a build for the stores takes its settings from the environment', () => {
  expect(storeSettings({ ...firm, flagBaseUrl: undefined })).toMatchObject({
    apiBaseUrl: 'https://www.firm.test',
    flagBaseUrl: '',
    TRANSLATION_DEBUG: false,
    EXPONEA_ALLOW_TRACKING: true,
  })
})

test.each([
  ['apiBaseUrl', undefined],
  ['LOGGLY_TOKEN', ''],
  ['chatScriptHash', ''],
  ['logScriptHash', 'none'],
  ['apiBaseUrl', 'http://api.firm.test'],
  ['webBaseUrl', 'www.firm.test'],
  ['webBaseUrl', 'https://www.firm.test/'],
  ['webBaseUrl', 'https://www.firm.test/sk'],
  ['BUILD_VERSION', 'v2'],
  ['API_HOST', 'api.firm.test:8443'],
  ['chatEndpoint', '/chat'],
  ['EXPONEA_ALLOW_TRACKING', 'yes'],
  ['pfmReturnToUrl', 'https://www.firm.test/#/pfm/dashboard'],
  ['pfmReturnToUrl', 'https://www.firm.test/coach'],
  ['pfmReturnToUrl', 'http://www.firm.test/pfm/dashboard'],
])('a build for the stores names the variable %s if it is "%s"', (name, value) => {
  expect(() => storeSettings({ ...firm, [name]: value })).toThrow(RegExp(`:\n  ${name} .+$`))
})
