import type { Environment } from 'relay-runtime'
import { lastPerson } from '@/core/session/lastPerson'
import { removeOwnShares } from './ownShares'
import { rememberUntilConfirmed } from './unconfirmedShares'

/** If `stop` fails, the share ends later all the same: people ask for that and put the phone away. */
export async function stopShare(environment: Environment, shareId: string, stop: () => Promise<unknown>) {
  await rememberUntilConfirmed(environment, { userId: lastPerson.getId(), shareId }, stop)
  removeOwnShares(({ id }) => id === shareId)
}
