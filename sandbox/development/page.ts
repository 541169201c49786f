import { Content } from '../routes.ts'

const plain = (text: string) => text.replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`)

/** A web page outside the app: a heading, with `markup` below. */
export const page = (language: string, title: string, markup = '') =>
  new Content(
    'text/html; charset=utf-8',
    `<!doctype html><html lang="${plain(language)}"><meta name="viewport" content="width=device-width">
      <title>${plain(title)}</title><body style="font: 18px/1.5 sans-serif; margin: 10vw"><h1>${plain(title)}</h1>${markup}</body></html>`,
  )
