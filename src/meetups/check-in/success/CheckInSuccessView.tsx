import { UIDialog } from '@/ui/dialogs/UIDialog'
import type { MeetupDialogProps } from '../../actions/MeetupDialogProps'

export const CheckInSuccessView = (dialog: MeetupDialogProps) => (
  <UIDialog {...dialog} type="drawer">
    {null}
  </UIDialog>
)
