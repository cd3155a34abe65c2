import { useState } from 'react'
import { useIntentAwareCoachmark } from '@/accounts/hints/useIntentAwareCoachmark'
import { InteractionHistoryKey } from '@/accounts/interactions/InteractionHistoryKey'
import { lazyPart } from '@/core/loading/lazyPart'
import { DialogErrorBoundary } from '@/ui/dialogs/DialogErrorBoundary'

const EmailNotificationsPrompt = lazyPart(() => import('./EmailNotificationsPrompt'))

interface Props {
  /** Something else is before the person. */
  disabled: boolean
}

/** Lets the question about emails wait for its turn among the hints. */
export function EmailNotificationsHint({ disabled }: Props) {
  const { isActive, markCoachmarkComplete } = useIntentAwareCoachmark({
    flows: ['EMAIL_NOTIFICATIONS_FLOW'],
    coachmarkName: InteractionHistoryKey.EMAIL_NOTIFICATIONS,
    disabled,
  })
  const [wasActive, setWasActive] = useState(false)
  if (isActive && !wasActive) setWasActive(true)
  return (
    wasActive && (
      <DialogErrorBoundary forget={() => setWasActive(false)}>
        <EmailNotificationsPrompt isOpen={isActive} handleClose={markCoachmarkComplete} />
      </DialogErrorBoundary>
    )
  )
}
