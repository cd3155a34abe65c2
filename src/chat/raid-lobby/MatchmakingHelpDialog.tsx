import { UIDialog } from '@/ui/dialogs/UIDialog'
import type { DialogControls } from '@/ui/dialogs/useDialog'

/** Tells joiners how they get into the raid. */
export default function MatchmakingHelpDialog(controls: DialogControls) {
  return <UIDialog {...controls} type="floating-center">{null}</UIDialog>
}
