import { httpGet } from '@/core/http/httpClient'
import { lastPerson } from '@/core/session/lastPerson'
import { type StoredSession, storedSession } from '@/core/session/storedSession'
import { TimeMs } from '@/core/time/TimeMs'
import { mergeQuery } from '@/core/url/query'
import {
  getSharedLoginToken,
  loginWithSharedLoginToken,
  validateSharedLoginToken,
} from '../shared-login/sharedLogin'
import type { Outcome } from './AuthContext'

/** Asks for a new session token. */
type Renewal = (session: StoredSession) => Promise<string | undefined>

const askProvider: Renewal = async ({ loginMethod, sessionToken }) => {
  const query = mergeQuery({ provider: loginMethod, t: sessionToken })
  return (await httpGet<{ token?: string }>(`/auth/refresh_token?${query}`)).token
}

/** In a family, somebody else may play on this device by now. Their login would open their account. */
const askGame: Renewal = async () => {
  const login = await getSharedLoginToken()
  const playerId = login && (await validateSharedLoginToken(login)).jolAccountId
  if (!playerId || playerId !== lastPerson.getId()) return
  return (await loginWithSharedLoginToken(login)).token
}

const askForEmbedded: Renewal = async ({ sessionToken }) => {
  const query = mergeQuery({ t: sessionToken })
  return (await httpGet<{ LoginToken?: string }>(`/embed/token_signin?${query}`)).LoginToken
}

async function renew(session: StoredSession, ask: Renewal): Promise<Outcome> {
  const token = await ask(session)
  if (!token) return 'failed'
  await storedSession.replace(session.sessionToken, '', token, session.loginMethod)
  return 'success'
}

async function renewWhenOld(): Promise<Outcome> {
  const session = await storedSession.read()
  const { loginMethod, sessionToken, tokenSavedAt } = session
  if (!loginMethod || !sessionToken || !tokenSavedAt) return 'failed'
  // A time in the future only means that the clock has been set back.
  if (Math.abs(Date.now() - Number(tokenSavedAt)) < TimeMs.DAY) return 'success'
  return renew(session, loginMethod === 'shared_login' ? askGame : askProvider)
}

async function renewEmbedded(): Promise<Outcome> {
  const session = await storedSession.read()
  return session.sessionToken ? renew(session, askForEmbedded) : 'failed'
}

/** The old session stays stored. If it is no longer valid, the next request is refused and logs out. */
const fail = (): Outcome => 'failed'

export const refreshSession = (): Promise<Outcome> => renewWhenOld().catch(fail)

export const performEmbedLogin = (): Promise<Outcome> => renewEmbedded().catch(fail)
