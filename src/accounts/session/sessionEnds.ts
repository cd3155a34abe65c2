import type { Environment } from 'relay-runtime'
import { UnsentMessageStore } from '@/chat/core/sending/UnsentMessageStore'
import { isStandalone } from '@/core/platform/platform'
import { setErrorReportUser } from '@/core/reporting/errorReports'
import { logError } from '@/core/reporting/logError'
import { lastPerson } from '@/core/session/lastPerson'
import { type StoredSession, storedSession } from '@/core/session/storedSession'
import { DraftStore } from '@/core/storage/DraftStore'
import { LocationStore } from '@/core/storage/LocationStore'
import { PendingRouteStore } from '@/core/storage/PendingRouteStore'
import { TimeMs } from '@/core/time/TimeMs'
import { timeout } from '@/core/time/timeout'
import { OAuthPlugin } from '../sign-in/OAuthPlugin'
import { forgetHelpDeskUser } from './forgetHelpDeskUser'
import { trackLogout } from './trackLogout'

/** Why somebody is no longer signed in here. */
type SessionEnd =
  /** They log out. Nothing of theirs stays. */
  | 'logout'
  /** The backend no longer accepts their session. Most people sign in again and continue where they were. */
  | 'refusal'
  /** Somebody else signs in. */
  | 'newPerson'

interface Consequence {
  at: readonly SessionEnd[]
  /** Ends whatever is still going on in the person's name, while there are still tokens for it. */
  beforeEnd?: (environment: Environment, session: StoredSession) => Promise<unknown>
  /** Removes what is theirs from the device. */
  forget?: () => unknown
}

/**
 * What happens to everything that belongs to a person when their session ends. Everything else stays on the device:
 * what is stored under their id, and what was chosen for the device itself.
 */
const CONSEQUENCES: Record<string, Consequence> = {
  report: {
    at: ['logout', 'refusal'],
    beforeEnd: async (environment, { sessionToken, loginMethod }) =>
      sessionToken && trackLogout(environment, loginMethod),
  },
  unsavedSettings: {
    at: ['logout', 'newPerson'],
    beforeEnd: async (environment) =>
      (await import('@/core/graphql/SettingSaver')).SettingSaver.saveAll(environment),
  },
  messages: {
    at: ['logout', 'newPerson'],
    beforeEnd: async (environment) =>
      (await import('@/chat/core/sending/SendQueue')).getSendQueue(environment).finish(),
  },
  /** Otherwise, their other phones would not ring for the conversation that is open here. */
  presence: {
    at: ['logout', 'newPerson'],
    beforeEnd: async (environment) =>
      (await import('@/chat/core/presence/reportPresence')).reportPresence(environment),
  },
  location: {
    at: ['logout', 'refusal', 'newPerson'],
    beforeEnd: async (environment) =>
      (await import('@/location/endLocationServices')).endLocationServices(environment),
  },
  phoneNotifications: {
    at: ['logout', 'newPerson'],
    async beforeEnd(_environment, session) {
      if (!isStandalone || !session.sessionToken) return
      const { unregisterPushNotifications } = await import('@/notifications/push/pushUnregistrations')
      await unregisterPushNotifications(lastPerson.getId(), session)
    },
  },
  tokens: { at: ['logout', 'refusal'], forget: storedSession.clear },
  waitingLink: { at: ['logout', 'refusal'], forget: () => PendingRouteStore.clearRoute() },
  writings: {
    at: ['logout'],
    forget() {
      const id = lastPerson.getId()
      DraftStore.forgetAll(id)
      return UnsentMessageStore.forgetAll(id)
    },
  },
  traces: {
    at: ['logout', 'newPerson'],
    forget: async () => (await import('./removeTraces')).removeTraces(),
  },
  lastPlace: { at: ['logout', 'newPerson'], forget: LocationStore.forget },
  helpDeskUser: { at: ['logout', 'refusal'], forget: forgetHelpDeskUser },
  providerSignIn: { at: ['logout', 'refusal'], forget: () => isStandalone && OAuthPlugin.signOut() },
  errorReportUser: { at: ['logout', 'refusal'], forget: () => setErrorReportUser(null) },
  identity: { at: ['logout'], forget: lastPerson.forget },
}

/** Nobody stays signed in because the network is slow. */
const LIMIT_MS = 3 * TimeMs.SECOND

/** Runs a step and only logs its failure: the session ends in any case. */
async function attempt(name: string, step: () => unknown): Promise<void> {
  try {
    await Promise.race([step(), timeout(LIMIT_MS, name)])
  } catch (error) {
    logError(name, 'performMainLogoutRoutine', 'AuthProvider', error)
  }
}

const getConsequences = (end: SessionEnd) =>
  Object.entries(CONSEQUENCES).filter(([, { at }]) => at.includes(end))

async function runBeforeEnd(end: SessionEnd, environment: Environment): Promise<void> {
  const session = await storedSession.read()
  const steps = getConsequences(end).map(([name, { beforeEnd }]) =>
    attempt(name, () => beforeEnd?.(environment, session)),
  )
  await Promise.all(steps)
}

export async function endSession(environment: Environment, end: 'logout' | 'refusal'): Promise<void> {
  await runBeforeEnd(end, environment)
  for (const [name, { forget }] of getConsequences(end)) await attempt(name, () => forget?.())
}

/** Call this before another person's session replaces the stored one. */
export const prepareAccountSwitch = (environment: Environment): Promise<void> =>
  runBeforeEnd('newPerson', environment)

/** Call this when the backend has said who is signed in. Returns whether it was somebody else before. */
export function identifyPerson(id: string): boolean {
  const isNew = ![id, ''].includes(lastPerson.getId())
  if (isNew)
    for (const [name, { forget }] of getConsequences('newPerson')) void attempt(name, () => forget?.())
  lastPerson.remember(id)
  return isNew
}
