import type { Environment } from 'relay-runtime'
import { retryOnce } from '@/core/graphql/retryOnce'
import { logError } from '@/core/reporting/logError'
import { lastPerson } from '@/core/session/lastPerson'
import { findStartedShares } from './findStartedShares'
import { stopShare } from './stopShare'
import { inTurnAt, rememberUntilConfirmed } from './unconfirmedShares'

/**
 * Ends the person's shares with a conversation that they have archived, also those from their other devices. If that
 * fails, it does so later. Never rejects.
 */
export async function endSharesWith(environment: Environment, channelId: string): Promise<void> {
  const place = { userId: lastPerson.getId(), channelId }
  const endAll = async () => {
    const shares = await retryOnce(() => findStartedShares(environment, place))
    await Promise.all(shares.map(({ id }) => stopShare(environment, id)))
  }
  const end = () => rememberUntilConfirmed(environment, { ...place, isArchived: true }, endAll)
  await inTurnAt(channelId)(end).catch((error) =>
    logError('StopDmLocationSharingSessionMutation', 'endSharesWith', 'endSharesWith', error),
  )
}
