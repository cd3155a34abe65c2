import type { DialogControls } from '@/ui/dialogs/useDialog'

/** The props of every dialog over a meetup, most of which it passes on to the kit's dialog or pane. */
export interface MeetupDialogProps extends DialogControls {
  /** The entry point that opened it, for analytics. */
  reason?: string
}
