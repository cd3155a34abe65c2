import { useIntentAwareCoachmark } from '@/accounts/hints/useIntentAwareCoachmark'
import { InteractionHistoryKey } from '@/accounts/interactions/InteractionHistoryKey'
import { isEmbedded } from '@/core/host/hostBridge'
import { lazyPart } from '@/core/loading/lazyPart'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { UIErrorBoundarySilent } from '@/ui/errors/UIErrorBoundarySilent'
import { UIFadeInOut } from '@/ui/motion/UIFadeInOut'
import { useUINav } from '@/ui/slides/UINavContext'

const OnboardingSpotlightWizard = lazyPart(() => import('@/accounts/onboarding/OnboardingSpotlightWizard'))

/** Shows around who sees the list for the first time. */
export function ActivityCenterTour() {
  const { isInteractive } = useQuillmarPage()
  const { activeSlide } = useUINav()
  const { isActive, markCoachmarkComplete } = useIntentAwareCoachmark({
    flows: ['ONBOARDING_ACTIVITY_CENTER_FLOW'],
    coachmarkName: InteractionHistoryKey.ONBOARDING_ACTIVITY_CENTER,
    disabled: isEmbedded || !isInteractive || activeSlide !== null,
  })
  return (
    <UIFadeInOut isOpen={isActive}>
      <UIErrorBoundarySilent>
        <OnboardingSpotlightWizard isOpen={isActive} onComplete={markCoachmarkComplete} />
      </UIErrorBoundarySilent>
    </UIFadeInOut>
  )
}
