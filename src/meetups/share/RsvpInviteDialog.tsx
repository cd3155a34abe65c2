import { UIDialog } from '@/ui/dialogs/UIDialog'
import type { MeetupDialogProps } from '../actions/MeetupDialogProps'

export const RsvpInviteDialog = (dialog: MeetupDialogProps) => (
  <UIDialog {...dialog} type="floating-center">
    {null}
  </UIDialog>
)
