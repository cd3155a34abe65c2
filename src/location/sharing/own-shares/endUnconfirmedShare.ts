import type { Environment } from 'relay-runtime'
import { retryOnce } from '@/core/graphql/retryOnce'
import { getBackendNow } from '@/core/time/getBackendNow'
import { TimeMs } from '@/core/time/TimeMs'
import { findStartedShares } from './findStartedShares'
import { removeOwnShares } from './ownShares'
import { StopDmLocationSharingSessionMutation } from './StopDmLocationSharingSessionMutation'
import { type UnconfirmedShare, UnconfirmedShareStore } from './UnconfirmedShareStore'
import { UserLocationStore } from './UserLocationStore'

/** How long after the request the backend may still start a share, though the app has stopped waiting for it. */
const LATEST_BEGIN_MS = 2 * TimeMs.MINUTE

/** How far the app's idea of the backend's time may be off, with room to spare. */
const CLOCK_TOLERANCE_MS = 30 * TimeMs.SECOND

async function stop(environment: Environment, shareId: string): Promise<void> {
  await StopDmLocationSharingSessionMutation.commit(environment, shareId)
  removeOwnShares(({ id }) => id === shareId)
}

/**
 * Ends the shares that the start has led to, or all of them if the conversation was archived. Resolves to whether
 * nothing more can come of it.
 */
async function undoStart(environment: Environment, start: UnconfirmedShare): Promise<boolean> {
  const latestBegin = start.askedAt + LATEST_BEGIN_MS
  const running = await retryOnce(() => findStartedShares(environment, start))
  const known = start.isArchived ? [] : UserLocationStore.readStored().shares
  const knownIds = known?.map(({ id }) => id)
  // Another tab may have tried again. And what began later was started on another device after this one had failed.
  const unnoticed = running.filter(({ id, begunAt }) => !knownIds?.includes(id) && begunAt < latestBegin)
  await Promise.all(unnoticed.map(({ id }) => stop(environment, id)))
  // A share from before the start doesn't count: the one that was asked for may still begin.
  const hasBegun = running.some(({ begunAt }) => begunAt >= start.askedAt - CLOCK_TOLERANCE_MS)
  return hasBegun || getBackendNow() > latestBegin
}

async function stopAgain(environment: Environment, { shareId }: UnconfirmedShare): Promise<boolean> {
  await stop(environment, shareId!)
  return true
}

/**
 * Ends a share that somebody thinks has ended, or has never begun. `id` is its key in the store, where it stays until
 * nothing more can come of it. Rejects if the backend does not answer.
 */
export async function endUnconfirmedShare(environment: Environment, id: string): Promise<void> {
  const share = UnconfirmedShareStore.get(id)
  if (!share) return
  const isOver = getBackendNow() > share.askedAt + LATEST_BEGIN_MS + TimeMs.HOUR
  const end = share.shareId ? stopAgain : undoStart
  if (isOver || (await end(environment, share))) UnconfirmedShareStore.remove(id)
}
