import type { Environment } from 'relay-runtime'
import { lastPerson } from '@/core/session/lastPerson'
import { removeOwnShares } from './ownShares'
import { StopDmLocationSharingSessionMutation } from './StopDmLocationSharingSessionMutation'
import { rememberUntilConfirmed } from './unconfirmedShares'

/** Even if `stop` fails, the share ends later: people ask for that and put the phone away. */
export async function stopShare(
  environment: Environment,
  shareId: string,
  stop: () => Promise<unknown> = () => StopDmLocationSharingSessionMutation.commit(environment, shareId),
): Promise<void> {
  await rememberUntilConfirmed(environment, { userId: lastPerson.getId(), shareId }, stop)
  removeOwnShares(({ id }) => id === shareId)
}
