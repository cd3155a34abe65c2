import { type GraphQLTaggedNode, getRequest } from 'relay-runtime'
import { onNetworkReturn } from '../http/networkReturns'
import { createTurns } from '../state/createTurns'
import { BasePreferencesStorage } from '../storage/BasePreferencesStorage'
import { TimeMs } from '../time/TimeMs'
import { GraphQLFailure } from './GraphQLFailure'
import { type SessionTokens, sendInSession } from './sendInSession'

interface LastRequest {
  session: SessionTokens
  query: string
  variables: object
  /** How often the backend has answered, but not done it. */
  failures?: number
}

/**
 * What people who have left this phone still have to tell the backend, such as that it is no longer theirs. Only they
 * themselves can say so, so this alone keeps a session beyond its end: until the backend has answered.
 */
const LastRequestStore = new BasePreferencesStorage<Record<string, LastRequest>>('LastRequestStore')

const RETRY_MS = TimeMs.MINUTE

/** What the backend has not done for a day, it never will. */
const MAX_FAILURES = TimeMs.DAY / RETRY_MS

const inTurn = createTurns()

let retry: ReturnType<typeof setTimeout> | undefined

/** Sends what waits. What fails waits for the network, or for the next minute where the signal is poor. */
const sendAll = (): Promise<void> =>
  inTurn(async () => {
    await LastRequestStore.loaded
    clearTimeout(retry)
    const waiting = Object.entries({ ...LastRequestStore.getStore() })
    const sendings = waiting.map(async ([id, request]) => {
      const { session, query, variables, failures = 0 } = request!
      try {
        // A refusal ends it, too: a session that is over has no say any more.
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

/** For the start of the app. */
export function resumeLastRequests(): void {
  onNetworkReturn(sendAll)
  void sendAll()
}

/** Sends it now, or as soon as the backend can be reached. For the phone app alone: only its start resumes what waits. */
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

/** Waits for those that are on their way. `isStillWanted` is asked after that. */
export const dropLastRequest = (id: string, isStillWanted: () => boolean): Promise<void> =>
  inTurn(async () => {
    await LastRequestStore.loaded
    if (isStillWanted()) LastRequestStore.remove(id)
  })
