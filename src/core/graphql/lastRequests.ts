import { type GraphQLTaggedNode, getRequest } from 'relay-runtime'
import { onNetworkRecovery } from '../http/networkRecoveries'
import { createSerialQueue } from '../state/createSerialQueue'
import { BasePreferencesStorage } from '../storage/BasePreferencesStorage'
import { TimeMs } from '../time/TimeMs'
import { GraphQLFailure } from './GraphQLFailure'
import { type SessionTokens, sendInSession } from './sendInSession'

interface LastRequest {
  session: SessionTokens
  query: string
  variables: object
  /** How often the backend has answered without doing it. */
  failures?: number
}

/**
 * What people who have left this phone still have to tell the backend, such as that it is no longer theirs. Only they
 * can say so, so their session is kept for this alone until the backend has answered.
 */
const LastRequestStore = new BasePreferencesStorage<Record<string, LastRequest>>('LastRequestStore')

const RETRY_MS = TimeMs.MINUTE

/** If the backend has failed to do it for a day, it never will. */
const MAX_FAILURES = TimeMs.DAY / RETRY_MS

const inTurn = createSerialQueue()

let retry: ReturnType<typeof setTimeout> | undefined

/** Sends everything that is waiting. Failures are retried when the network returns, or after a minute. */
const sendAll = (): Promise<void> =>
  inTurn(async () => {
    await LastRequestStore.loaded
    clearTimeout(retry)
    const waiting = Object.entries({ ...LastRequestStore.getStore() })
    const sendings = waiting.map(async ([id, request]) => {
      const { session, query, variables, failures = 0 } = request!
      try {
        // A refusal ends it, too: a session that is over can't change anything any more.
        await sendInSession(session, query, variables)
      } catch (failure) {
        if (!(failure instanceof GraphQLFailure)) throw failure
        LastRequestStore.set(id, { ...request!, failures: failures + 1 })
        if (failures < MAX_FAILURES) throw failure
      }
      LastRequestStore.remove(id)
    })
    const results = await Promise.allSettled(sendings)
    if (results.some(({ status }) => status === 'rejected')) retry = setTimeout(sendAll, RETRY_MS)
  })

/** Call this when the app starts. */
export function resumeLastRequests(): void {
  onNetworkRecovery(sendAll)
  void sendAll()
}

/** Sends it now, or once the backend can be reached. Only for the phone app, whose start resumes what waits. */
export async function sendLastRequest(
  id: string,
  session: SessionTokens,
  mutation: GraphQLTaggedNode,
  variables: object,
): Promise<void> {
  await LastRequestStore.loaded
  LastRequestStore.set(id, { session, query: getRequest(mutation).params.text!, variables })
  await sendAll()
}

/** Waits for requests that are on their way, and only then calls `isStillWanted`. */
export const dropLastRequest = (id: string, isStillWanted: () => boolean): Promise<void> =>
  inTurn(async () => {
    await LastRequestStore.loaded
    if (isStillWanted()) LastRequestStore.remove(id)
  })
