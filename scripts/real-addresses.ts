import type { Plugin } from 'vite'
import type { Settings } from '../src/core/settings-table.ts'

/** Translations and their keys contain example addresses of the firm. A build for the stores replaces them. */
export function withRealAddresses(code: string, settings: Settings) {
  const addresses = {
    'https://www.kelvo.example': settings.webBaseUrl,
    'www.kelvo.example': new URL(settings.webBaseUrl).host,
    'https://careers.kelvo.example': settings.careersUrl,
    'https://kariera.kelvo.example': settings.slovakCareersUrl,
    'klient@kelvo.example': settings.clientServiceEmail,
  }
  return Object.entries(addresses).reduce((text, [example, real]) => text.replaceAll(example, () => real), code)
}

export const realAddresses = (settings: Settings): Plugin => ({
  name: 'real-addresses',
  enforce: 'pre',
  transform: (code, id) => (id.includes('/node_modules/') ? undefined : withRealAddresses(code, settings)),
})
