import { useRelayEnvironment } from 'react-relay'
import { useTranslation } from '@/core/i18n/useTranslation'
import { ActionSheet } from '@/ui/menus/ActionSheet'
import { useReportFailure } from '@/ui/toasts/useReportFailure'
import { NotifyAction } from './NotifyAction'
import { OverrideNotifyMeetupCommentsMutation } from './OverrideNotifyMeetupCommentsMutation'

interface Props {
  eventId: string
  isSubscribed: boolean
  isOpen: boolean
  close: () => void
}

/** Turns notifications about new comments on the meetup on or off. */
export function MeetupCommentsNotifyDrawer({ eventId, isSubscribed, isOpen, close }: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const reportFailure = useReportFailure('MeetupCommentPane')
  const change = async () => {
    try {
      const input = { eventId, isSubscribed: !isSubscribed }
      await OverrideNotifyMeetupCommentsMutation.commit(environment, input)
    } catch (error) {
      reportFailure('OverrideNotifyMeetupCommentsMutation', 'overrideNotifyMeetupComment', error)
    }
    close()
  }
  return (
    <ActionSheet title={t('COMMENT', { count: 2 })} isOpen={isOpen} close={close}>
      <NotifyAction about="COMMENTS" isSubscribed={isSubscribed} onClick={change} />
    </ActionSheet>
  )
}
