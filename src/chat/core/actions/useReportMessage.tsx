import { useContext } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useReportDialog } from '@/support/report/ReportDialogContext'
import { CONTENT_REPORT_REASONS } from '@/support/report/reportReasons'
import { sendReport } from '@/support/report/sendReport'
import { ReportedEntityKind, useReportedEntities } from '@/support/reported/ReportedEntityContext'
import { isSupportedImageType } from '@/ui/images/imageTypes'
import { usePersonName } from '@/ui/people/usePersonName'
import { useChat } from '../ChatContext'
import { MembersContext } from '../MembersContext'
import type { ChatMessage } from '../message/ChatMessage'
import { useSender } from '../row/useSender'
import { MessagePreview } from './MessagePreview'
import { ReportChatv2MessageMutation } from './ReportChatv2MessageMutation'

/** Returns a function that opens the report dialog for a message. A reported message is hidden from the person. */
export function useReportMessage(): (message: ChatMessage) => void {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { channelId } = useChat()
  const { showReportDialog } = useReportDialog()
  const { addReportedEntity } = useReportedEntities()
  const getName = usePersonName()
  const getSender = useSender()
  const members = useContext(MembersContext)

  return (message) => {
    const { id, chatv2MessageId, sender, attachments } = message
    const report = async (reason: number, customReportReason: string) => {
      const input = { channelId, chatv2MessageId: chatv2MessageId!, reason, customReportReason }
      const send = () => ReportChatv2MessageMutation.commit(environment, input)
      const isAccepted = await sendReport(send, 'ReportMessageMutation', 'reportMessage', 'Chat')
      if (isAccepted) addReportedEntity(ReportedEntityKind.MESSAGE, id)
      return isAccepted
    }
    showReportDialog({
      title: t('REPORT_MESSAGE'),
      reportReasonPrompt: t('WHY_REPORT_MESSAGE'),
      reportReasons: CONTENT_REPORT_REASONS,
      renderReportedContent: () => (
        <MembersContext value={members}>
          <MessagePreview message={message} />
        </MembersContext>
      ),
      report,
      confirmationShowsBlock: true,
      userId: sender.id,
      displayName: getName(getSender(sender)),
      imageUrl: attachments.find(({ type }) => isSupportedImageType(type))?.url,
    })
  }
}
