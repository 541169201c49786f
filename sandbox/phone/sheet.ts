import { automated } from './state.ts'

// What the phone shows over the app, only when a person uses it. The shadow DOM keeps the app's styles out.
const style = `
  dialog { box-sizing: border-box; border: 0; color: var(--k-ink, #1d1919); }
  dialog::backdrop { background: rgb(29 25 25 / 0.5); }
  .sheet { width: min(366px, calc(100% - 24px)); margin: auto auto 12px; padding: 24px 20px 20px;
    border-radius: 24px; background: var(--k-leaf, #fff); text-align: center; }
  .home { width: 100%; height: 100%; max-width: none; max-height: none; padding: 48px 12px 24px;
    background: var(--k-lilac, #dcd3ff); }
  p { margin: 0 0 12px; font: var(--t-lead, 600 17px/24px system-ui); }
  button { display: block; width: 100%; min-height: 48px; margin-top: 8px; padding: 10px 16px; border-radius: 24px;
    border: 1.5px solid var(--k-ink, #1d1919); background: var(--k-leaf, #fff); color: inherit; cursor: pointer;
    font: var(--t-lead, 600 17px/24px system-ui); }
  .sheet button:first-of-type { background: var(--k-lemon, #fffa74); }
  .home button { border-radius: 16px; text-align: left; white-space: pre-line; }
  .home button:last-child { position: fixed; bottom: 32px; left: calc(50% - 40px); width: 80px; height: 80px; padding: 0;
    background: var(--k-ink, #1d1919); color: var(--k-lemon, #fffa74); text-align: center; }
`
function draw(className: string, ...content: Node[]) {
  const place = document.createElement('div')
  const inside = place.attachShadow({ mode: 'open' })
  inside.innerHTML = `<style>${style}</style><dialog class="${className}"></dialog>`
  const dialog = inside.querySelector('dialog')!
  dialog.append(...content)
  dialog.oncancel = (event) => event.preventDefault() // phones have no Escape key
  document.documentElement.append(place)
  dialog.showModal()
  return () => place.remove()
}
function button(label: string, tapped: () => void) {
  const element = document.createElement('button')
  element.textContent = label
  element.onclick = tapped
  return element
}

/** Asks the user a question. Resolves with the chosen answer. */
export const ask = <Answer>(question: string, answers: Record<string, Answer>) =>
  new Promise<Answer>((resolve) => {
    const text = document.createElement('p')
    text.textContent = question
    const buttons = Object.entries(answers).map(([label, answer]) => button(label, () => (close(), resolve(answer))))
    const close = draw('sheet', text, ...buttons)
  })

let closeHomeScreen = () => {}
document.addEventListener('resume', () => closeHomeScreen())

/** Shows the phone's home screen while the app is in the background, with pushes and the app's icon. */
export function drawHomeScreen(pushes: { text: string; tapped: () => void }[], startApp: () => void) {
  closeHomeScreen()
  if (automated || document.hidden) return
  closeHomeScreen = draw('home', ...pushes.map(({ text, tapped }) => button(text, tapped)), button('Kelvo', startApp))
}
