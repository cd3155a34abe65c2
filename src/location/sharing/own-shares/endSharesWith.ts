import type { Environment } from 'relay-runtime'
import { retryOnce } from '@/core/graphql/retryOnce'
import { logError } from '@/core/reporting/logError'
import { lastPerson } from '@/core/session/lastPerson'
import { findStartedShares } from './findStartedShares'
import { StopDmLocationSharingSessionMutation } from './StopDmLocationSharingSessionMutation'
import { stopShare } from './stopShare'

/** Ends the person's shares with a conversation, also those from their other devices. Never rejects. */
export async function endSharesWith(environment: Environment, channelId: string): Promise<void> {
  try {
    const place = { userId: lastPerson.getId(), channelId }
    const shares = await retryOnce(() => findStartedShares(environment, place))
    const stop = (id: string) => StopDmLocationSharingSessionMutation.commit(environment, id)
    await Promise.all(shares.map(({ id }) => stopShare(environment, id, () => stop(id))))
  } catch (error) {
    logError('StopDmLocationSharingSessionMutation', 'endSharesWith', 'endSharesWith', error)
  }
}
