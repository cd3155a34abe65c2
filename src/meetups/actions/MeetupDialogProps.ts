import type { DialogControls } from '@/ui/dialogs/useDialog'

/** What each dialog over a meetup is given, to hand on to the kit's dialog or pane. */
export interface MeetupDialogProps extends DialogControls {
  /** What has led here. */
  reason?: string
}
