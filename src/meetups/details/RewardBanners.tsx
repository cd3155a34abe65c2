import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { useEventRenderer } from '../actions/EventRendererContext'
import { MrlRewardsBanner } from '../check-in/rewards/MrlRewardsBanner'
import { PasscodeBanner } from '../check-in/rewards/PasscodeBanner'
import { RsvpStatus } from '../model/RsvpStatus'

/** The reward for checking in: a promo code, or a button to the game if people get the reward there. */
export function RewardBanners() {
  const { event } = useEventRenderer()
  const { hasFeatureFlag } = useFeatureFlags()
  if (!event.isPasscodeRewardEligible || event.rsvpStatus !== RsvpStatus.CHECKED_IN) return null
  if (hasFeatureFlag(FeatureFlag.MRL_NON_TRANSACTIONAL_REWARDS)) return <MrlRewardsBanner />
  return event.passcode ? <PasscodeBanner /> : null
}
