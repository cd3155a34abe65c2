import type { Environment } from 'relay-runtime'
import { retryOnce } from '@/core/graphql/retryOnce'
import { logError } from '@/core/reporting/logError'
import { lastPerson } from '@/core/session/lastPerson'
import { findStartedShares } from './findStartedShares'
import { stopShare } from './stopShare'
import { inTurnAt } from './unconfirmedShares'

/** Ends the person's shares with a conversation, also those from their other devices. Never rejects. */
export async function endSharesWith(environment: Environment, channelId: string): Promise<void> {
  const endAll = async () => {
    const place = { userId: lastPerson.getId(), channelId }
    const shares = await retryOnce(() => findStartedShares(environment, place))
    await Promise.all(shares.map(({ id }) => stopShare(environment, id)))
  }
  await inTurnAt(channelId)(endAll).catch((error) =>
    logError('StopDmLocationSharingSessionMutation', 'endSharesWith', 'endSharesWith', error),
  )
}
