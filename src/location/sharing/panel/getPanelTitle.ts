import type { TextKey } from '@/core/i18n/TextKey'

interface PanelState {
  /** The person's location is shared already. */
  isRunning: boolean
  isLoadingLocation: boolean
  hasPosition: boolean
}

interface PanelTitle {
  key: TextKey
  /** The parent may replace the text by its own. */
  isAboutSharing: boolean
}

/** What stands at the top of the share panel. */
export function getPanelTitle({ isRunning, isLoadingLocation, hasPosition }: PanelState): PanelTitle {
  if (isRunning) return { key: 'YOURE_SHARING_YOUR_LIVE_LOCATION', isAboutSharing: true }
  if (isLoadingLocation) return { key: 'FINDING_CURRENT_LOCATION', isAboutSharing: false }
  if (hasPosition) return { key: 'SHARE_YOUR_LIVE_LOCATION_WITH_THE_COMMUNITY', isAboutSharing: true }
  return { key: 'SORRY_WE_CANT_FIND_YOUR_LOCATION', isAboutSharing: false }
}
