/** The chat widget, which answers every message. The page gets the source of this function as a script. */
export function chat() {
  const app = document.createElement('div')
  app.id = 'coworkers-app'
  app.hidden = true
  app.innerHTML = `
    <style>
      #coworkers-app { position: fixed; inset: auto 0 0; z-index: 10; font: 16px/1.4 sans-serif }
      #coworkers-chat-window { background: #fff; color: #222; box-shadow: 0 0 24px #0004 }
      #coworkers-chat-container { display: flex; flex-direction: column; height: 60vh }
      #coworkers-chat-container > ul { flex: 1; overflow: auto; margin: 0; padding: 16px; list-style: none }
      #coworkers-chat-container li { width: fit-content; margin: 0 0 8px; padding: 8px 12px; border-radius: 16px; background: #eef }
      #coworkers-chat-container li.own { margin-left: auto; background: #def5d8 }
      #coworkers-chat-container form { display: flex; gap: 8px; padding: 8px 16px 24px }
      #coworkers-chat-container input { flex: 1; min-width: 0; padding: 12px; font: inherit }
      #coworkers-chat-container button { padding: 12px 16px; font: inherit }
    </style>
    <div id="coworkers-chat-window">
      <div id="coworkers-chat-container">
        <div class="chat-header" style="padding: 16px; background: #222; color: #fff">Asistent</div>
        <ul aria-live="polite"></ul>
        <form><input aria-label="Správa" placeholder="Napíšte správu" required /><button>Odoslať</button></form>
      </div>
    </div>`
  document.body.append(app)

  const list = app.querySelector('ul')!
  const form = app.querySelector('form')!
  const input = app.querySelector('input')!
  const say = (text: string, own = false) => {
    const line = document.createElement('li')
    line.textContent = text
    line.className = own ? 'own' : ''
    list.append(line)
    line.scrollIntoView({ block: 'nearest' })
  }
  let isOver = true
  const open = () => {
    app.hidden = false
    if (!isOver) return
    isOver = false
    list.replaceChildren()
    say('Dobrý deň, s čím vám môžem pomôcť?')
  }
  form.addEventListener('submit', (event) => {
    event.preventDefault()
    say(input.value, true)
    input.value = ''
    setTimeout(say, 400, 'Ďakujeme, kolega sa vám čoskoro ozve.')
  })
  window.addEventListener('ew-open-window', open)
  window.addEventListener('ew-hide-window', () => (app.hidden = true))
  window.addEventListener('ew-end-discussion', () => {
    isOver = true
    say('Používateľ ukončil diskusiu.')
  })
}
