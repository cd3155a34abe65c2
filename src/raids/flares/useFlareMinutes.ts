import { useClientSettings } from '@/core/flags/ClientSettingsContext'

const DEFAULT_FLARE_DURATION_MINUTES = 10

/** How long a flare burns. */
export const useFlareMinutes = (): number =>
  useClientSettings().getMapPageSetting('beaconDurationMins') || DEFAULT_FLARE_DURATION_MINUTES
