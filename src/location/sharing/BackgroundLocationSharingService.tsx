import { useRelayEnvironment } from 'react-relay'
import { useClientSettings } from '@/core/flags/ClientSettingsContext'
import { useStoredValue } from '@/core/storage/useStoredValue'
import { Poller } from '@/core/time/Poller'
import { TimeMs } from '@/core/time/TimeMs'
import { useCurrentLocation } from '../position/CurrentLocationContext'
import { LocationHeartbeatMutation } from '../position/LocationHeartbeatMutation'
import { UserLocationStore } from './UserLocationStore'

const DEFAULT_LOCATION_UPDATE_RATE_MS = 15 * TimeMs.MINUTE
const ACCELERATED_LOCATION_UPDATE_RATE_MS = 20 * TimeMs.SECOND

/** Tells the backend where the person is: now and then, and often while others follow them. */
export default function BackgroundLocationSharingService() {
  const environment = useRelayEnvironment()
  const { getSetting } = useClientSettings()
  const { getCurrentPosition } = useCurrentLocation()
  const isSharing = Boolean(useStoredValue(UserLocationStore, 'shares')?.length)
  const read = (name: 'slowLocationPushIntervalMs' | 'fastLocationPushIntervalMs') =>
    Math.max(Number.parseInt(getSetting(name) ?? '', 10) || 0, 0)
  const updateRateMs = isSharing
    ? read('fastLocationPushIntervalMs') || ACCELERATED_LOCATION_UPDATE_RATE_MS
    : read('slowLocationPushIntervalMs') || DEFAULT_LOCATION_UPDATE_RATE_MS

  const upload = async () => {
    const position = await getCurrentPosition(undefined, { syncToBackend: false })
    if (position) await LocationHeartbeatMutation.commit(environment, position.coords).catch(() => {})
  }
  return <Poller key={updateRateMs} intervalTimeMs={updateRateMs} pollingFn={upload} />
}
