import { useIntentAwareCoachmark } from '@/accounts/hints/useIntentAwareCoachmark'
import { InteractionHistoryKey } from '@/accounts/interactions/InteractionHistoryKey'
import { lazyPart } from '@/core/loading/lazyPart'
import { UIErrorBoundarySilent } from '@/ui/errors/UIErrorBoundarySilent'
import { UIFadeInOut } from '@/ui/motion/UIFadeInOut'

const EmailNotificationsPrompt = lazyPart(() => import('./EmailNotificationsPrompt'))

interface Props {
  /** Another dialog is open, or the page is not in front. */
  disabled: boolean
}

/** Asks about emails when that question's turn comes among the app's hints. */
export function EmailNotificationsHint({ disabled }: Props) {
  const { isActive, markCoachmarkComplete } = useIntentAwareCoachmark({
    flows: ['EMAIL_NOTIFICATIONS_FLOW'],
    coachmarkName: InteractionHistoryKey.EMAIL_NOTIFICATIONS,
    disabled,
  })
  return (
    <UIFadeInOut isOpen={isActive}>
      <UIErrorBoundarySilent>
        <EmailNotificationsPrompt isOpen={isActive} handleClose={markCoachmarkComplete} />
      </UIErrorBoundarySilent>
    </UIFadeInOut>
  )
}
