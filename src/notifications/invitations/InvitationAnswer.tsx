import type { ReactNode } from 'react'
import type { TextKey } from '@/core/i18n/TextKey'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIText } from '@/ui/text/UIText'

interface Props {
  status: string
  declinedText: TextKey
  /** The buttons to answer with. */
  children: ReactNode
}

/** How the person has answered an invitation. Until then, they can. */
export function InvitationAnswer({ status, declinedText, children }: Props) {
  const { t } = useTranslation()
  if (status !== 'accepted' && status !== 'declined') return children
  return (
    <UIText variant="h5" weight="medium" color="dark">
      {t(status === 'accepted' ? 'ACCEPTED' : declinedText)}
    </UIText>
  )
}
