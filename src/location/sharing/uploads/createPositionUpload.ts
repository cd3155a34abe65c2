import type { Environment } from 'relay-runtime'
import type { DevicePosition } from '../../position/CurrentLocationContext'
import { LocationHeartbeatMutation } from '../../position/LocationHeartbeatMutation'
import { removeExpiredShares, removeOwnShares } from '../own-shares/ownShares'
import { UserLocationStore } from '../own-shares/UserLocationStore'

type Coords = DevicePosition['coords']

/** How many times in a row an unchanged position is left out. */
const UNCHANGED_POSITION_SKIP_LIMIT = 4

/** Returns a function that tells the backend where the person is now. It rejects if that does not get through. */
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
    // If the backend keeps no position, nobody is following the person. The response knows nothing of later shares.
    if (me && !me.location) removeOwnShares(({ id }) => running.some((share) => share.id === id))
  }
}
