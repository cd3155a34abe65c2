import { useRelayEnvironment } from 'react-relay'
import { logError } from '@/core/reporting/logError'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { NotifyAction } from './NotifyAction'
import { OverrideNotifyMeetupCommentsMutation } from './OverrideNotifyMeetupCommentsMutation'

interface Props {
  eventId: string
  isSubscribed: boolean
  isOpen: boolean
  close: () => void
}

/** Whether somebody hears of new comments on the meetup. */
export function MeetupCommentsNotifyDrawer({ eventId, isSubscribed, isOpen, close }: Props) {
  const environment = useRelayEnvironment()
  const change = async () => {
    try {
      const input = { eventId, isSubscribed: !isSubscribed }
      await OverrideNotifyMeetupCommentsMutation.commit(environment, input)
    } catch (error) {
      logError(
        'OverrideNotifyMeetupCommentsMutation',
        'overrideNotifyMeetupComment',
        'MeetupCommentPane',
        error,
      )
    }
    close()
  }
  return (
    <UIDialog type="drawer" isOpen={isOpen} close={close}>
      <NotifyAction about="COMMENTS" isSubscribed={isSubscribed} onClick={change} />
    </UIDialog>
  )
}
