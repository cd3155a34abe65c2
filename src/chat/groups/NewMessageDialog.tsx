import type { DialogControls } from '@/ui/dialogs/useDialog'
import { UIDialogPane } from '@/ui/pages/UIDialogPane'

interface Props extends DialogControls {
  /** Gets the ids of those who were chosen. The pane shows that it is busy until this resolves. */
  onSubmit: (userIds: string[]) => Promise<void>
  /** People who can't be chosen, such as those who are there already. */
  hiddenUserIds?: readonly string[]
  /** They join a group that there is already. */
  forExistingGroupDM?: boolean
}

/** Friends to choose for a conversation. */
export default function NewMessageDialog(props: Props) {
  return (
    <UIDialogPane isOpen={props.isOpen} close={props.close} onDidDismiss={props.onDidDismiss}>
      {null}
    </UIDialogPane>
  )
}
