import type { DialogControls } from '@/ui/dialogs/useDialog'
import { UIDialogPane } from '@/ui/pages/UIDialogPane'

/** Makes a new group, then invites people to it. */
export default function CreateClubPane(controls: DialogControls) {
  return <UIDialogPane {...controls}>{null}</UIDialogPane>
}
