import { QATestingStore } from '@/core/storage/QATestingStore'
import { type ChannelOfGame, determineActivityCenterToRender } from './determineActivityCenterToRender'

/** The map of Morletta's own channel is only for people who play Morletta. */
export const determineWhetherToDisableToggleForMRL = (
  channel: ChannelOfGame,
  gameProfiles: readonly ({ game: string } | null | undefined)[],
): boolean =>
  !QATestingStore.get('disableTeamUpEligibilityChecks') &&
  determineActivityCenterToRender(channel) === 'MRL' &&
  !gameProfiles.some((profile) => profile?.game === 'MRL')
