import { t, tServer } from '../../core/texts'
import { notificationGroupsTitled } from './catalogue'
import type { NotificationRecord } from './records'

const address = /\bhttps?:\/\/[\w+&@#/%?=~|!:,.;-]*[\w+&@#/%=~|-]/gi

/** Converts web addresses in the text to links. Existing links don't change. Clean the result with `ArticleText`. */
export function linkify(html: string) {
  const { body } = new DOMParser().parseFromString(html, 'text/html')
  const walker = document.createTreeWalker(body, NodeFilter.SHOW_TEXT)
  const texts: Text[] = []
  while (walker.nextNode()) texts.push(walker.currentNode as Text)
  for (const text of texts) {
    if (text.parentElement!.closest('a')) continue
    const words = text.data.split(address)
    const links = [...text.data.matchAll(address)].map(([href]) =>
      Object.assign(document.createElement('a'), { href, textContent: href }),
    )
    text.replaceWith(...words.flatMap((word, i) => (links[i] ? [word, links[i]] : [word])))
  }
  // Opens links outside the app. Use `setAttribute`, because `target` of an SVG link is read-only.
  for (const link of body.querySelectorAll('a')) link.setAttribute('target', '_blank')
  return body.innerHTML
}

/** For example "• Webinár". Uses the topic without its language, or the category. */
export function getTopicTitle({ topic, category }: Pick<NotificationRecord, 'topic' | 'category'>) {
  if (!topic) return category ? `• ${tServer(category)}` : ''
  const titles = new Map(Object.entries({ ...notificationGroupsTitled(), dev: 'DEV', all: t('Všeobecné') }))
  const title = titles.get(topic.split('_').slice(1, 3).join('_'))
  return title ? `• ${title}` : ''
}
