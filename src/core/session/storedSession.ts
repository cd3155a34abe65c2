import { Preferences } from '@capacitor/preferences'
import { isStandalone } from '../platform/platform'
import { createSerialQueue } from '../state/createSerialQueue'
import { webStorage } from '../storage/webStorage'
import { getWebSessionKey } from './webSession'

const KEYS = ['csrfToken', 'sessionToken', 'loginMethod', 'tokenSavedAt', 'signedInAt'] as const

type Key = (typeof KEYS)[number]

/** Values that are not stored are empty. */
export type StoredSession = Record<Key, string>

/** Earlier versions of the app left copies in local storage, under the keys without a prefix. */
const copies = webStorage('local')

/** Keeps anybody from reading half of one session and half of the next. */
const inTurn = createSerialQueue()

/** A session that could not be stored, because storage is full or not allowed. It lasts until the page closes. */
let unstored: StoredSession | undefined

async function readValue(key: Key): Promise<string> {
  try {
    return (await Preferences.get({ key })).value ?? ''
  } catch (failure) {
    // A browser without storage, or one that refuses access to it, has nothing stored.
    if (!isStandalone) return ''
    throw failure
  }
}

async function read(): Promise<StoredSession> {
  if (unstored) return unstored
  return Object.fromEntries(await Promise.all(KEYS.map(async (key) => [key, await readValue(key)])))
}

async function write(session: StoredSession): Promise<void> {
  try {
    for (const key of KEYS) await Preferences.set({ key, value: session[key] })
    unstored = undefined
  } catch {
    unstored = session
    // Otherwise, a reload would bring back the previous session. Removing works even on a full device.
    await Promise.allSettled(KEYS.map((key) => Preferences.remove({ key })))
  }
}

function createSession(csrfToken: string, sessionToken: string, loginMethod: string): StoredSession {
  const now = String(Date.now())
  return { csrfToken, sessionToken, loginMethod, tokenSavedAt: now, signedInAt: now }
}

/** The session as stored on the device, whether or not the backend still accepts it. */
export const storedSession = {
  read: (): Promise<StoredSession> => inTurn(read),

  /** `loginMethod` is a provider's name or "shared_login". Only sessions of the web have a CSRF token. */
  save: (csrfToken: string, sessionToken: string, loginMethod: string): Promise<void> =>
    inTurn(() => write(createSession(csrfToken, sessionToken, loginMethod))),

  /**
   * Replaces one session with another, which counts as the same sign-in. If the first one is gone by then, because the
   * person has logged out, this changes nothing and rejects.
   */
  replace: (formerToken: string, ...session: Parameters<typeof createSession>): Promise<void> =>
    inTurn(async () => {
      const { sessionToken, signedInAt } = await read()
      if (sessionToken !== formerToken) throw new Error('The session has ended')
      await write({ ...createSession(...session), signedInAt })
    }),

  clear: (): Promise<void> =>
    inTurn(async () => {
      for (const key of KEYS) copies.set(key, '')
      await write({ csrfToken: '', sessionToken: '', loginMethod: '', tokenSavedAt: '', signedInAt: '' })
    }),

  /** Removes the tokens of a refused session. Resolves to false if another session has already replaced it. */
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

  /** Calls `listener` when another tab has signed somebody in or out. Returns a function that removes it. */
  listenToOtherTabs(listener: () => void): () => void {
    const onStorage = ({ key }: StorageEvent) => {
      if (key === getWebSessionKey('sessionToken')) listener()
    }
    window.addEventListener('storage', onStorage)
    return () => window.removeEventListener('storage', onStorage)
  },
}
