import { Preferences } from '@capacitor/preferences'
import { webStorage } from '../storage/webStorage'
import { SESSION_TOKEN_KEY } from './SESSION_TOKEN_KEY'

const KEYS = ['csrfToken', 'sessionToken', 'loginMethod', 'tokenSavedAt'] as const

type Key = (typeof KEYS)[number]

/** Texts, empty where there is nothing. */
export type StoredSession = Record<Key, string>

/** Earlier versions of the app left copies there under the bare names. */
const copies = webStorage('local')

let lastTurn: Promise<unknown> = Promise.resolve()

/** Reading and writing take turns, so that nobody meets one half of a session and another half of the next. */
function inTurn<Result>(act: () => Promise<Result>): Promise<Result> {
  const turn = lastTurn.then(act)
  lastTurn = turn.catch(() => {})
  return turn
}

/** What the device has refused to keep, being full or closed to the page. It holds until the page goes. */
let unstored: StoredSession | undefined

async function read(): Promise<StoredSession> {
  if (unstored) return unstored
  const values = await Promise.all(
    KEYS.map(async (key) => [key, (await Preferences.get({ key })).value ?? '']),
  )
  return Object.fromEntries(values)
}

async function write(session: StoredSession): Promise<void> {
  try {
    for (const key of KEYS) await Preferences.set({ key, value: session[key] })
    unstored = undefined
  } catch {
    unstored = session
    // Else a reload would bring back the session before it. A full device still lets go of that one.
    await Promise.allSettled(KEYS.map((key) => Preferences.remove({ key })))
  }
}

const createSession = (csrfToken: string, sessionToken: string, loginMethod: string): StoredSession => ({
  csrfToken,
  sessionToken,
  loginMethod,
  tokenSavedAt: String(Date.now()),
})

/** The session as the device keeps it, whether the backend still knows it or not. */
export const storedSession = {
  read: (): Promise<StoredSession> => inTurn(read),

  /** `loginMethod` is a provider's name or "shared_login". Only sessions of the web have a CSRF token. */
  save: (csrfToken: string, sessionToken: string, loginMethod: string): Promise<void> =>
    inTurn(() => write(createSession(csrfToken, sessionToken, loginMethod))),

  /**
   * Puts a session in the place of another one. When that one has gone in the meantime, because the person has
   * logged out, this changes nothing and rejects.
   */
  replace: (formerToken: string, sessionToken: string, loginMethod: string): Promise<void> =>
    inTurn(async () => {
      if ((await read()).sessionToken !== formerToken) throw new Error('The session has ended')
      await write(createSession('', sessionToken, loginMethod))
    }),

  clear: (): Promise<void> =>
    inTurn(async () => {
      for (const key of KEYS) copies.set(key, '')
      await write({ csrfToken: '', sessionToken: '', loginMethod: '', tokenSavedAt: '' })
    }),

  /** Takes the tokens of a refused session. False when another one has its place by now. */
  removeTokens: (sessionToken: string): Promise<boolean> =>
    inTurn(async () => {
      if ((await read()).sessionToken !== sessionToken) return false
      if (unstored) {
        unstored = { ...unstored, csrfToken: '', sessionToken: '' }
        return true
      }
      for (const key of ['csrfToken', 'sessionToken']) {
        copies.remove(key)
        await Preferences.remove({ key })
      }
      return true
    }),

  /** Hears when another tab of the web site has signed somebody in or out. Gives the function that ends this. */
  listenToOtherTabs(listener: () => void): () => void {
    const onStorage = ({ key }: StorageEvent) => {
      if (key === SESSION_TOKEN_KEY) listener()
    }
    window.addEventListener('storage', onStorage)
    return () => window.removeEventListener('storage', onStorage)
  },
}
