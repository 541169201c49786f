import { type FunctionalComponent, h } from 'vue'

export type LinkedParts = (string | [words: string, address: string])[]

/** A sentence with links to documents. Adds spaces between the parts, except before commas and full stops. */
export const LinkedText: FunctionalComponent<{ parts: LinkedParts }> = ({ parts }) =>
  parts.flatMap((part, i) => {
    const [words, href] = typeof part === 'string' ? [part] : part
    const gap = i > 0 && !/^[,.]/.test(words) ? ' ' : ''
    return [gap, href ? h('a', { href, target: '_blank' }, words) : words]
  })
LinkedText.props = ['parts']
