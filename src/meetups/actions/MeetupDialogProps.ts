/** What each dialog over a meetup is given, to hand on to the kit's dialog or pane. */
export interface MeetupDialogProps {
  isOpen: boolean
  close: () => void
  /** It has left the screen and can go. */
  onDidDismiss: () => void
  /** What has led here. */
  reason?: string
}
