import { throttle } from 'es-toolkit'
import { type PropsWithChildren, useEffect, useMemo } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { EmbeddableGeolocation } from '@/core/device/EmbeddableGeolocation'
import { LocationStore } from '@/core/storage/LocationStore'
import { TimeMs } from '@/core/time/TimeMs'
import { type CurrentLocation, CurrentLocationContext, type DevicePosition } from './CurrentLocationContext'
import { LocationHeartbeatMutation } from './LocationHeartbeatMutation'

const HEARTBEAT_THROTTLE_MS = 5 * TimeMs.SECOND

/** Finds the device's position for everybody. Each one that is found is stored and told to the backend. */
export function CurrentLocationProvider({ children }: PropsWithChildren) {
  const environment = useRelayEnvironment()
  const tellBackend = useMemo(
    () =>
      throttle((coords: DevicePosition['coords']) => {
        LocationHeartbeatMutation.commit(environment, coords).catch(() => {})
      }, HEARTBEAT_THROTTLE_MS),
    [environment],
  )
  useEffect(() => () => tellBackend.cancel(), [tellBackend])

  const location = useMemo(
    (): CurrentLocation => ({
      async getCurrentPosition(options) {
        try {
          const { timestamp, coords } = await EmbeddableGeolocation.getCurrentPosition(options)
          const { latitude, longitude } = coords
          const position = { timestamp: timestamp || Date.now(), coords: { latitude, longitude } }
          tellBackend(position.coords)
          LocationStore.set('location', position)
          return position
        } catch {
          // The device's own words tell nobody here anything.
        }
      },
    }),
    [tellBackend],
  )
  return <CurrentLocationContext value={location}>{children}</CurrentLocationContext>
}
