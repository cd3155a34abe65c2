import { QATestingStore } from '@/core/storage/QATestingStore'
import {
  type ChannelOfGame,
  determineActivityCenterToRender,
} from '../channels/determineActivityCenterToRender'

/** Morletta's own map is for its players. */
export const determineWhetherToDisableToggleForMRL = (
  channel: ChannelOfGame,
  gameProfiles: readonly { game: string }[],
): boolean =>
  !QATestingStore.get('disableTeamUpEligibilityChecks') &&
  determineActivityCenterToRender(channel) === 'MRL' &&
  !gameProfiles.some(({ game }) => game === 'MRL')
