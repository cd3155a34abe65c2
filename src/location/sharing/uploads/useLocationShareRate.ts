import { useClientSettings } from '@/core/flags/ClientSettingsContext'
import { TimeMs } from '@/core/time/TimeMs'

/** For settings that are missing or invalid. */
const DEFAULT_LOCATION_UPDATE_RATE_MS = 15 * TimeMs.MINUTE
const ACCELERATED_LOCATION_UPDATE_RATE_MS = 20 * TimeMs.SECOND

const readInterval = (setting: string | null | undefined): number =>
  Math.max(Number.parseInt(setting ?? '', 10) || 0, 0)

/** How often to tell the backend where the person is. While others are following them, that is more often. */
export function useLocationShareRate(isSharing: boolean) {
  const { getSetting } = useClientSettings()
  const updateRateMs = isSharing
    ? readInterval(getSetting('fastLocationPushIntervalMs')) || ACCELERATED_LOCATION_UPDATE_RATE_MS
    : readInterval(getSetting('slowLocationPushIntervalMs')) || DEFAULT_LOCATION_UPDATE_RATE_MS
  return { updateRateMs, needsBackground: isSharing && updateRateMs < DEFAULT_LOCATION_UPDATE_RATE_MS }
}
