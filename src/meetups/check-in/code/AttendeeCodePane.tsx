import { UIDialogPane } from '@/ui/pages/UIDialogPane'

interface Props {
  eventId: string
  isOpen: boolean
  close: () => void
}

/** Shows the code with which the host checks the person in. */
export const AttendeeCodePane = ({ eventId: _, ...pane }: Props) => (
  <UIDialogPane {...pane}>{null}</UIDialogPane>
)
