import type { Environment } from 'relay-runtime'
import { isShareOver } from './isShareOver'
import { removeOwnShares } from './ownShares'
import { UserLocationStore } from './UserLocationStore'
import { endUnconfirmedShares } from './unconfirmedShares'

/**
 * Ends shares that are over, that another person has left behind, or that run while the person thinks that nobody sees
 * them.
 */
export async function checkShares(environment: Environment, userId: string): Promise<void> {
  removeOwnShares((share) => share.userId !== userId)
  void endUnconfirmedShares(environment, userId)
  const shares = UserLocationStore.get('shares') ?? []
  await Promise.all(
    shares.map(async ({ id }) => {
      if (await isShareOver(environment, id)) removeOwnShares((share) => share.id === id)
    }),
  )
}
