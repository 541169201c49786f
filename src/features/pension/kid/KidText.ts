import { type FunctionalComponent, h } from 'vue'
import AddressLink from './AddressLink.vue'

/** Puts values in the places of {0}, {1} … */
export const filled = (text: string, values: (string | number)[]) =>
  text.replace(/\{(\d)\}/g, (_, i) => String(values[i]))

/** No line ends after a number or a one-letter word, nor between "PEPP" and its ending. */
const together = (text: string) =>
  text.replace(/(?<=\d|(?<!\p{L})\p{L}) /gu, '\u00A0').replace(/(?<=PEPP)-/g, '-\u2060')

/** A text of the document, with its bold words and links. */
export const KidText: FunctionalComponent<{ text: string; values?: (string | number)[] }> = ({ text, values = [] }) =>
  filled(text, values)
    .split(/(\*\*.+?\*\*|<.+?>)/)
    .map((part) => {
      if (part.startsWith('<')) return h(AddressLink, { address: part.slice(1, -1) })
      return part.startsWith('**') ? h('b', together(part.slice(2, -2))) : together(part)
    })
KidText.props = ['text', 'values']
