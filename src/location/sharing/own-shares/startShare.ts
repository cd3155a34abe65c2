import { memoize } from 'es-toolkit'
import type { Environment } from 'relay-runtime'
import { askTwice } from '@/core/graphql/askTwice'
import { confirmAnswer } from '@/core/graphql/confirmAnswer'
import { hasEnded } from '@/core/graphql/createGraphQLEnvironment'
import { nextNetworkReturn } from '@/core/http/networkReturns'
import { createTurns } from '@/core/state/createTurns'
import { getBackendNow } from '@/core/time/getBackendNow'
import { parseTimestampMs } from '@/core/time/parseTimestampMs'
import { TimeMs } from '@/core/time/TimeMs'
import { delay } from '@/core/time/timeout'
import { findStartedShares } from './findStartedShares'
import { type ShareStart, ShareStartStore } from './ShareStartStore'
import { StopDmLocationSharingSessionMutation } from './StopDmLocationSharingSessionMutation'
import { UserLocationStore } from './UserLocationStore'

/** At one place, another try waits for the end of what the one before has left running, and the other way round. */
const turnsAt = memoize((_place: string) => createTurns())

/** So long after a start, the backend may still begin the share, though the app no longer waits for it. */
const LATEST_BEGIN_MS = 2 * TimeMs.MINUTE

const getUnanswered = (userId: string): string[] =>
  Object.entries({ ...ShareStartStore.getStore() }).flatMap(([place, start]) =>
    start?.userId === userId ? place : [],
  )

async function endUnansweredShare(environment: Environment, place: string): Promise<void> {
  const start = ShareStartStore.get(place)
  if (!start) return
  const latestBegin = start.startedAt + LATEST_BEGIN_MS
  const latestEnd = latestBegin + TimeMs.HOUR
  if (getBackendNow() > latestEnd) return void ShareStartStore.remove(place)
  const shares = await askTwice(() => findStartedShares(environment, start))
  const known = UserLocationStore.readStored().shares?.map(({ id }) => id)
  // Another tab may have tried again. And one that ends later has begun on another device, after this one had failed.
  const unknown = shares.filter(
    ({ id, expiresAt }) => !known?.includes(id) && parseTimestampMs(expiresAt) < latestEnd,
  )
  await Promise.all(unknown.map(({ id }) => StopDmLocationSharingSessionMutation.commit(environment, id)))
  if (shares.length || getBackendNow() > latestBegin) ShareStartStore.remove(place)
}

/** For whoever leaves. They don't wait for the answer to a start that is on its way. */
export const endUnansweredSharesNow = (environment: Environment, userId: string) =>
  Promise.all(getUnanswered(userId).map((place) => endUnansweredShare(environment, place)))

/**
 * Ends the person's shares whose start was never answered, since they take themselves for unseen. What the backend does not
 * tell now, it is asked again.
 */
export async function endUnansweredShares(environment: Environment, userId: string): Promise<void> {
  const end = (place: string) => turnsAt(place)(() => endUnansweredShare(environment, place))
  await Promise.allSettled(getUnanswered(userId).map(end))
  if (getUnanswered(userId).length) void endLater(environment, userId)
}

const waiting = new WeakSet<Environment>()

async function endLater(environment: Environment, userId: string): Promise<void> {
  if (waiting.has(environment)) return
  waiting.add(environment)
  await Promise.race([nextNetworkReturn(), delay(TimeMs.MINUTE)])
  waiting.delete(environment)
  if (!hasEnded(environment)) await endUnansweredShares(environment, userId)
}

/**
 * Shares the person's location by `create`, which gives the share's id. If that fails, the share may run even so, and only
 * the answer be lost. Where the backend can't tell, the person hears of a failure, and what turns out to run later ends.
 */
export function startShare(
  environment: Environment,
  start: ShareStart,
  create: () => Promise<string | undefined>,
): Promise<string | undefined> {
  const place = start.channelId ?? start.eventId!
  return turnsAt(place)(async () => {
    ShareStartStore.set(place, { ...start, startedAt: getBackendNow() })
    let foundId: string | undefined
    const isRunning = async () => {
      foundId = (await findStartedShares(environment, start))[0]?.id
      return foundId !== undefined
    }
    try {
      const id = await confirmAnswer(environment, create(), isRunning)
      ShareStartStore.remove(place)
      return id ?? foundId
    } catch (failure) {
      void endLater(environment, start.userId)
      throw failure
    }
  })
}
