import { useClientSettings } from '@/core/flags/ClientSettingsContext'
import { TimeMs } from '@/core/time/TimeMs'

/** For settings that are missing or no use. */
const DEFAULT_LOCATION_UPDATE_RATE_MS = 15 * TimeMs.MINUTE
const ACCELERATED_LOCATION_UPDATE_RATE_MS = 20 * TimeMs.SECOND

const readInterval = (setting: string | null | undefined): number =>
  Math.max(Number.parseInt(setting ?? '', 10) || 0, 0)

/** How often the backend is told where the person is: now and then, and often while others follow them. */
export function useLocationShareRate(isSharing: boolean) {
  const { getSetting } = useClientSettings()
  const updateRateMs = isSharing
    ? readInterval(getSetting('fastLocationPushIntervalMs')) || ACCELERATED_LOCATION_UPDATE_RATE_MS
    : readInterval(getSetting('slowLocationPushIntervalMs')) || DEFAULT_LOCATION_UPDATE_RATE_MS
  return { updateRateMs, needsBackground: isSharing && updateRateMs < DEFAULT_LOCATION_UPDATE_RATE_MS }
}
