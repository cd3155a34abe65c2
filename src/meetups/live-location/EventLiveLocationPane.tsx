import { UIDialogPane } from '@/ui/pages/UIDialogPane'
import type { MeetupDialogProps } from '../actions/MeetupDialogProps'

export const EventLiveLocationPane = (dialog: MeetupDialogProps) => (
  <UIDialogPane {...dialog}>{null}</UIDialogPane>
)
