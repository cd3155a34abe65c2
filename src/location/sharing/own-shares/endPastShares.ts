import type { Environment } from 'relay-runtime'
import { isShareOver } from './isShareOver'
import { endShares } from './ownShares'
import { endUnansweredShares } from './startShare'
import { UserLocationStore } from './UserLocationStore'

/**
 * Ends the shares of this device that others don't see any more, what another person has left behind, and what runs of
 * starts that were never answered.
 */
export async function endPastShares(environment: Environment, userId: string): Promise<void> {
  endShares((share) => share.userId !== userId)
  const shares = UserLocationStore.get('shares') ?? []
  void endUnansweredShares(environment, userId)
  await Promise.all(
    shares.map(async ({ id }) => {
      if (await isShareOver(environment, id)) endShares((share) => share.id === id)
    }),
  )
}
