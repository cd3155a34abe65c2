import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { useClock } from '@/core/time/useClock'
import { useEventRenderer } from '../actions/EventRendererContext'
import { MrlRewardsBanner } from '../check-in/rewards/MrlRewardsBanner'
import { PasscodeBanner } from '../check-in/rewards/PasscodeBanner'
import { isMeetupOver } from '../model/meetupTimes'
import { RsvpStatus } from '../model/RsvpStatus'
import { RewardsNote } from './RewardsNote'

/**
 * Says that there is a reward for checking in. People who have checked in get it here: a promo code, or a button that
 * opens the game, if they get it there.
 */
export function Rewards() {
  const { event } = useEventRenderer()
  const { hasFeatureFlag } = useFeatureFlags()
  const isOver = useClock((now) => isMeetupOver(event, now))
  if (!event.isPasscodeRewardEligible) return null
  if (event.rsvpStatus !== RsvpStatus.CHECKED_IN) return isOver ? null : <RewardsNote />
  if (hasFeatureFlag(FeatureFlag.MRL_NON_TRANSACTIONAL_REWARDS)) return <MrlRewardsBanner />
  return event.passcode ? <PasscodeBanner /> : null
}
