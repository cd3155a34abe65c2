import type { TextKey } from '@/core/i18n/TextKey'

interface PanelState {
  /** Whether the person's location is already being shared. */
  isRunning: boolean
  isLoadingLocation: boolean
  hasPosition: boolean
}

interface PanelTitle {
  key: TextKey
  /** Whether the parent may replace the text with its own. */
  isAboutSharing: boolean
}

export function getPanelTitle({ isRunning, isLoadingLocation, hasPosition }: PanelState): PanelTitle {
  if (isRunning) return { key: 'YOURE_SHARING_YOUR_LIVE_LOCATION', isAboutSharing: true }
  if (isLoadingLocation) return { key: 'FINDING_CURRENT_LOCATION', isAboutSharing: false }
  if (hasPosition) return { key: 'SHARE_YOUR_LIVE_LOCATION_WITH_THE_COMMUNITY', isAboutSharing: true }
  return { key: 'SORRY_WE_CANT_FIND_YOUR_LOCATION', isAboutSharing: false }
}
