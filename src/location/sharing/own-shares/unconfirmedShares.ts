import type { Environment } from 'relay-runtime'
import { hasEnded } from '@/core/graphql/createGraphQLEnvironment'
import { nextNetworkRecovery } from '@/core/http/networkRecoveries'
import { inTurnFor } from '@/core/state/inTurnFor'
import { getBackendNow } from '@/core/time/getBackendNow'
import { TimeMs } from '@/core/time/TimeMs'
import { delay } from '@/core/time/timeout'
import { endUnconfirmedShare } from './endUnconfirmedShare'
import { getUnconfirmedIds, type ShareRequest, UnconfirmedShareStore } from './UnconfirmedShareStore'

/**
 * In each conversation or meetup, a start waits while a share that an earlier one has left running is ended, and the
 * other way round. Otherwise, the new share would be ended, too. Neither waits for a photo that is being uploaded there.
 */
export const inTurnAt = (id: string) => inTurnFor(`shares ${id}`)

/**
 * Starts or stops a share with `act`. If that fails, or the app closes before the response, people think that nobody
 * sees them, or want that. So the share, if there is one, ends as soon as the backend can be reached.
 */
export async function rememberUntilConfirmed<Result>(
  environment: Environment,
  request: ShareRequest,
  act: () => Promise<Result>,
): Promise<Result> {
  const id = request.shareId ?? request.channelId ?? request.eventId!
  UnconfirmedShareStore.set(id, { ...request, askedAt: getBackendNow() })
  try {
    const result = await act()
    UnconfirmedShareStore.remove(id)
    return result
  } catch (failure) {
    void tryLater(environment, request.userId)
    throw failure
  }
}

/**
 * Ends all of the person's unconfirmed shares that may still be running. If the backend doesn't answer, it tries again
 * until it does.
 */
export async function endUnconfirmedShares(environment: Environment, userId: string): Promise<void> {
  const end = (id: string) => inTurnAt(id)(() => endUnconfirmedShare(environment, id))
  await Promise.allSettled(getUnconfirmedIds(userId).map(end))
  if (getUnconfirmedIds(userId).length) void tryLater(environment, userId)
}

/** The sessions in which another attempt is already waiting. */
const waiting = new WeakSet<Environment>()

async function tryLater(environment: Environment, userId: string): Promise<void> {
  if (waiting.has(environment)) return
  waiting.add(environment)
  await Promise.race([nextNetworkRecovery(), delay(TimeMs.MINUTE)])
  waiting.delete(environment)
  if (!hasEnded(environment)) await endUnconfirmedShares(environment, userId)
}
