import { useIntentAwareCoachmark } from '@/accounts/hints/useIntentAwareCoachmark'
import { InteractionHistoryKey } from '@/accounts/interactions/InteractionHistoryKey'
import { isEmbedded } from '@/core/host/hostBridge'
import { lazyPart } from '@/core/loading/lazyPart'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { UIErrorBoundarySilent } from '@/ui/errors/UIErrorBoundarySilent'
import { UIFadeInOut } from '@/ui/motion/UIFadeInOut'

const OnboardingSpotlightWizard = lazyPart(() => import('@/accounts/onboarding/OnboardingSpotlightWizard'))

/** Explains the list to people who see it for the first time. */
export function ActivityCenterTour() {
  const { isInteractive } = useQuillmarPage()
  const { isActive, markCoachmarkComplete } = useIntentAwareCoachmark({
    flows: ['ONBOARDING_ACTIVITY_CENTER_FLOW'],
    coachmarkName: InteractionHistoryKey.ONBOARDING_ACTIVITY_CENTER,
    disabled: isEmbedded || !isInteractive,
  })
  return (
    <UIFadeInOut isOpen={isActive}>
      <UIErrorBoundarySilent>
        <OnboardingSpotlightWizard isOpen={isActive} onComplete={markCoachmarkComplete} />
      </UIErrorBoundarySilent>
    </UIFadeInOut>
  )
}
