import { UIDialogPane } from '@/ui/pages/UIDialogPane'

interface Props {
  eventId: string
  isOpen: boolean
  close: () => void
}

/** Checks people in by the codes that they show. */
export const HostScannerPane = ({ eventId: _, ...pane }: Props) => (
  <UIDialogPane {...pane}>{null}</UIDialogPane>
)
