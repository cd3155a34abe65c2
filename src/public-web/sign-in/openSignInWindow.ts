import { storeSignIn } from '@/accounts/session/storeSignIn'
import { openWithChannel, type SignInOutcome, signInChannel, TAKEN } from './signInChannel'

const WIDTH = 600
const HEIGHT = 400
const CHECK_INTERVAL_MS = 500

interface Callbacks {
  /** Called once the session is stored. */
  onSignIn(): void
  /** The query may say why the person is not let in. */
  onRefusal(search: string): void
  /** The person is back without having signed in. They may still do so, in a window that only seems closed. */
  onReturn(): void
}

const getFeatures = () => {
  const left = window.screen.width / 2 - WIDTH / 2
  const top = window.innerHeight / 2 - HEIGHT / 2
  return `width=${WIDTH},height=${HEIGHT},left=${left},top=${top}`
}

const isOutcome = (data: unknown): data is SignInOutcome => {
  const { sessionToken, csrfToken, refusal } = Object(data)
  return Boolean(sessionToken && csrfToken) || typeof refusal === 'string'
}

let stopWaiting = () => {}

/**
 * Opens a provider's page in a small window, and waits for the outcome until the returned function is called or the
 * next window opens. Null if the browser blocks the window, so call this during the tap itself.
 */
export function openSignInWindow(address: string, callbacks: Callbacks): (() => void) | null {
  const popup = openWithChannel(address, getFeatures())
  if (!popup) return null
  // The window may be left over from an earlier attempt, and be hidden behind this one.
  popup.focus()
  stopWaiting()
  const waiting = new AbortController()
  const stop = () => waiting.abort()
  stopWaiting = stop

  const take = async (data: unknown) => {
    if (!isOutcome(data)) return
    stop()
    if ('sessionToken' in data) await storeSignIn(data.csrfToken, data.sessionToken)
    popup.close()
    signInChannel.postMessage(TAKEN)
    if ('refusal' in data) callbacks.onRefusal(data.refusal)
    else callbacks.onSignIn()
  }
  const hear = ({ origin, source, data }: MessageEvent) => {
    // Another site's window can lead to the sign-in's last page, too, with a session of its own.
    if (origin === window.location.origin && source === popup) take(data)
  }
  window.addEventListener('message', hear, waiting)
  signInChannel.addEventListener('message', ({ data }) => take(data), waiting)

  const watch = setInterval(() => {
    // A window that has lost its connection to this page counts as closed, but then the person is still in it.
    if (!popup.closed || !document.hasFocus()) return
    clearInterval(watch)
    callbacks.onReturn()
  }, CHECK_INTERVAL_MS)
  waiting.signal.addEventListener('abort', () => clearInterval(watch))
  return stop
}
