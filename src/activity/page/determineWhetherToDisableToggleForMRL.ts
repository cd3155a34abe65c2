import { QATestingStore } from '@/core/storage/QATestingStore'
import {
  type ChannelOfGame,
  determineActivityCenterToRender,
} from '../channels/determineActivityCenterToRender'

/** Morletta's own map is for its players. */
export const determineWhetherToDisableToggleForMRL = (
  channel: ChannelOfGame,
  gameProfiles: readonly ({ game: string } | null | undefined)[],
): boolean =>
  !QATestingStore.get('disableTeamUpEligibilityChecks') &&
  determineActivityCenterToRender(channel) === 'MRL' &&
  !gameProfiles.some((profile) => profile?.game === 'MRL')
