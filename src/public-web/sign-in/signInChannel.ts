import { webStorage } from '@/core/storage/webStorage'

/** The outcome of a sign-in in a separate window: a session, or the query that says why there is none. */
export type SignInOutcome = { sessionToken: string; csrfToken: string } | { refusal: string }

/** The page's answer to a window whose outcome it has accepted. */
export const TAKEN = 'taken'

const KEY = 'signInChannel'
const storage = webStorage('session')
const name = storage.get(KEY) ?? `sign-in ${crypto.randomUUID()}`
storage.remove(KEY)

type Channel = Pick<BroadcastChannel, 'postMessage' | 'addEventListener' | 'removeEventListener'>

function openChannel(): Channel {
  try {
    return new BroadcastChannel(name)
  } catch {
    // Browsers that forbid storage forbid this, too. `window.opener` has to do, and nobody hears this port.
    return new MessageChannel().port1
  }
}

/**
 * Connects a sign-in window with the page that opened it, even after a provider's page has cut `window.opener`. Nobody
 * else knows its name.
 */
export const signInChannel = openChannel()

/** A new window begins with a copy of the page's session storage, where it finds the channel's name. */
export function openWithChannel(address: string, features: string): Window | null {
  storage.set(KEY, name)
  const opened = window.open(address, 'popup', features)
  storage.remove(KEY)
  return opened
}
