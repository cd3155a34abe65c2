import type { Environment } from 'relay-runtime'
import { isShareOver } from './isShareOver'
import { endShares } from './ownShares'
import { UserLocationStore } from './UserLocationStore'

/** Ends the shares of this device that others don't see any more, and what another person has left behind. */
export async function endPastShares(environment: Environment, userId: string): Promise<void> {
  endShares((share) => share.userId !== userId)
  const shares = UserLocationStore.get('shares') ?? []
  await Promise.all(
    shares.map(async ({ id }) => {
      if (await isShareOver(environment, id)) endShares((share) => share.id === id)
    }),
  )
}
