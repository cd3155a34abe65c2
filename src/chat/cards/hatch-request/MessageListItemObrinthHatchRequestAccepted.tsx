import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { useTranslation } from '@/core/i18n/useTranslation'
import { optional, text } from '@/core/realtime/jsonReaders'
import { KipletHeadIcon } from '@/ui/icons/KipletHeadIcon'
import { useChat } from '../../core/ChatContext'
import { type MessageItemProps, MessageListItemFrame } from '../../core/row/MessageListItemFrame'
import { ButtonRow } from '../ButtonRow'
import { GameLink } from '../GameLink'
import { HatchNews } from './HatchNews'

/** The person who asked gets a link, with which the creature hatches in Obrinth. */
export function MessageListItemObrinthHatchRequestAccepted({ message }: MessageItemProps) {
  const { t } = useTranslation()
  const { user } = useChat()
  const { trackClientAction } = useAnalytics()
  const { obrinthRequestId, obrinthHatchDeepLink } = message.metadata
  const requestId = optional(text)(obrinthRequestId) ?? ''
  return (
    <MessageListItemFrame
      message={message}
      isFirst
      author={<HatchNews message={message} textKey="OBRINTH_HATCH_REQUEST_ACCEPTED" />}
    >
      {user && user.id !== message.sender.id && (
        <ButtonRow>
          <GameLink
            url={optional(text)(obrinthHatchDeepLink) ?? ''}
            icon={<KipletHeadIcon />}
            onClick={() => void trackClientAction('ClickObrinthHatchDeepLink', { requestId })}
          >
            {t('HATCH_A_KIPLET')}
          </GameLink>
        </ButtonRow>
      )}
    </MessageListItemFrame>
  )
}
