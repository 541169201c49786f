import { type FunctionalComponent, h } from 'vue'
import AddressLink from './AddressLink.vue'

/** Replaces {0}, {1} … with values. */
export const filled = (text: string, values: (string | number)[]) =>
  text.replace(/\{(\d)\}/g, (_, i) => String(values[i]))

/** Prevents line breaks after numbers and one-letter words, and between "PEPP" and its ending. */
const together = (text: string) =>
  text.replace(/(?<=\d|(?<!\p{L})\p{L}) /gu, '\u00A0').replace(/(?<=PEPP)-/g, '-\u2060')

/** A text of the document with bold words and links. */
export const KidText: FunctionalComponent<{ text: string; values?: (string | number)[] }> = ({ text, values = [] }) =>
  filled(text, values)
    .split(/(\*\*.+?\*\*|<.+?>)/)
    .map((part) => {
      if (part.startsWith('<')) return h(AddressLink, { address: part.slice(1, -1) })
      return part.startsWith('**') ? h('b', together(part.slice(2, -2))) : together(part)
    })
KidText.props = ['text', 'values']
