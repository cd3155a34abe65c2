import { type ReactNode, useRef } from 'react'
import type { TextKey } from '@/core/i18n/TextKey'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useOnReturn } from '@/core/state/useOnReturn'
import { canMoveFocus } from '@/ui/layers/canMoveFocus'
import { UIText } from '@/ui/text/UIText'

interface Props {
  status: string
  declinedText: TextKey
  /** The buttons to answer with. */
  children: ReactNode
}

/** How the person has answered an invitation, or the buttons for doing so. */
export function InvitationAnswer({ status, declinedText, children }: Props) {
  const { t } = useTranslation()
  const answer = useRef<HTMLDivElement>(null)
  const isAnswered = status === 'accepted' || status === 'declined'
  // The focused button is gone. The focus moves here, so that people can continue from here and hear that it worked.
  useOnReturn(isAnswered, () => canMoveFocus() && answer.current!.focus({ preventScroll: true }))
  if (!isAnswered) return children
  return (
    <div ref={answer} tabIndex={-1}>
      <UIText variant="h5" weight="medium" color="dark">
        {t(status === 'accepted' ? 'ACCEPTED' : declinedText)}
      </UIText>
    </div>
  )
}
