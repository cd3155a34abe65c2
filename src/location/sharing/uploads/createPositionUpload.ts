import type { Environment } from 'relay-runtime'
import type { DevicePosition } from '../../position/CurrentLocationContext'
import { LocationHeartbeatMutation } from '../../position/LocationHeartbeatMutation'
import { removeExpiredShares, removeOwnShares } from '../own-shares/ownShares'
import { UserLocationStore } from '../own-shares/UserLocationStore'

type Coords = DevicePosition['coords']

/** How often in a row a position that has not changed is left out. */
const UNCHANGED_POSITION_SKIP_LIMIT = 4

/** Returns a function that tells the backend where the person is now. It rejects when the backend does not hear that. */
export function createPositionUpload(environment: Environment): (coords: Coords) => Promise<void> {
  let lastCoords: Coords | undefined
  let skipped = 0

  return async ({ latitude, longitude }) => {
    removeExpiredShares()
    const isUnchanged = latitude === lastCoords?.latitude && longitude === lastCoords.longitude
    if (isUnchanged && skipped < UNCHANGED_POSITION_SKIP_LIMIT) {
      skipped++
      return
    }
    skipped = 0
    lastCoords = { latitude, longitude }
    const running = UserLocationStore.get('shares') ?? []
    const { me } = await LocationHeartbeatMutation.commit(environment, lastCoords)
    // Where the backend keeps no position, nobody follows the person any more. The answer knows nothing of later shares.
    if (me && !me.location) removeOwnShares(({ id }) => running.some((share) => share.id === id))
  }
}
