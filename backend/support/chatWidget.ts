/**
 * Simulates the script of the help desk's chat. It draws a window over the page that has loaded it, and the page
 * controls it by one function, `Helpshift`. A made-up person answers.
 */

const STYLE = `
  section {
    position: fixed; inset: 0; z-index: 2147483000; display: grid; grid-template-rows: auto 1fr auto;
    background: #fff; color: #22344f; font: 16px/1.4 system-ui, sans-serif;
  }
  section[hidden] { display: none }
  header {
    display: flex; align-items: center; justify-content: space-between;
    padding: calc(12px + env(safe-area-inset-top, 0px)) 8px 12px 20px; color: #fff; background: #17556b;
  }
  h2 { margin: 0; font-size: 18px }
  button { min-width: 44px; min-height: 44px; border: 0; border-radius: 12px; font: inherit; color: inherit; background: none }
  ol { display: flex; flex-direction: column; gap: 8px; margin: 0; padding: 20px; overflow-y: auto; list-style: none }
  li { max-width: 80%; padding: 10px 14px; border-radius: 16px; background: #eaf0f6; overflow-wrap: anywhere }
  li.own { align-self: end; color: #fff; background: #17556b }
  form {
    display: flex; gap: 8px; padding: 12px 12px calc(12px + env(safe-area-inset-bottom, 0px));
    border-top: 1px solid #dbe3ec;
  }
  input { flex: 1; min-width: 0; padding: 0 14px; border: 1px solid #8595ab; border-radius: 12px; font: inherit; color: inherit }
  form button { padding: 0 16px; color: #fff; background: #17556b }
  .launcher {
    position: fixed; right: 20px; bottom: 20px; z-index: 2147482999; width: 56px; height: 56px;
    border-radius: 50%; color: #fff; background: #17556b;
  }
  @media (width >= 600px) {
    section { inset: auto 24px 24px auto; width: 360px; height: 560px; border-radius: 16px; overflow: hidden; box-shadow: 0 8px 40px #0004 }
  }
`

type ToggleListener = (event: { visible: boolean }) => void

const ANSWER_MS = 800

const host = document.createElement('help-desk-chat')
const root = host.attachShadow({ mode: 'open' })
root.innerHTML = `
  <style>${STYLE}</style>
  <section role="dialog" aria-label="Chat with support" hidden>
    <header><h2>Chat with support</h2><button type="button" aria-label="Close chat">✕</button></header>
    <ol aria-live="polite"></ol>
    <form><input aria-label="Message" placeholder="Write a message" autocomplete="off"><button>Send</button></form>
  </section>
  <button type="button" class="launcher" aria-label="Open chat">?</button>`

const chat = root.querySelector('section')!
const messages = root.querySelector('ol')!
const input = root.querySelector('input')!
const listeners = new Set<ToggleListener>()
let user: NonNullable<Window['helpshiftConfig']> = {}

function write(text: string, isOwn = false): void {
  const message = document.createElement('li')
  message.textContent = text
  message.classList.toggle('own', isOwn)
  messages.append(message)
  message.scrollIntoView()
}

function setVisible(visible: boolean): void {
  if (chat.hidden === !visible) return
  chat.hidden = !visible
  for (const listener of listeners) listener({ visible })
}

const commands: Record<string, (...details: never[]) => void> = {
  init() {
    const { platformId, domain } = window.helpshiftConfig ?? {}
    if (!platformId || !domain) throw new Error('The help desk is not told whose it is')
    document.body.append(host)
  },
  updateHelpshiftConfig() {
    const isSomebodyElse = user.userId !== window.helpshiftConfig?.userId
    user = { ...window.helpshiftConfig }
    if (isSomebodyElse) messages.replaceChildren()
  },
  open() {
    if (!messages.childElementCount) write(`Hello ${user.userName ?? 'there'}! How can we help you?`)
    setVisible(true)
    input.focus()
  },
  close: () => setVisible(false),
  /** The window, and the button that stays on the page to open it. */
  show: () => host.removeAttribute('hidden'),
  hide: () => host.setAttribute('hidden', ''),
  addEventListener: (_event: 'widgetToggle', listener: ToggleListener) => listeners.add(listener),
  removeEventListener: (_event: 'widgetToggle', listener: ToggleListener) => listeners.delete(listener),
}

root.querySelector('header button')!.addEventListener('click', () => setVisible(false))
root.querySelector('.launcher')!.addEventListener('click', () => commands.open!())
root.querySelector('form')!.addEventListener('submit', (event) => {
  event.preventDefault()
  const text = input.value.trim()
  if (!text) return
  input.value = ''
  write(text, true)
  setTimeout(() => write(`Thank you. We will write to ${user.userEmail ?? 'you'} soon.`), ANSWER_MS)
})

window.Helpshift = (command, ...details) => {
  if (!commands[command]) throw new Error(`The help desk knows no "${command}"`)
  commands[command](...(details as never[]))
}
