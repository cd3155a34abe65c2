import { useState } from 'react'
import type { MeetupDialog } from './EventRendererContext'

export interface OpenMeetupDialog {
  name: MeetupDialog
  reason?: string
  isOpen: boolean
}

/** The dialogs of one meetup that are open, or still closing. In a long list, all others cost nothing. */
export function useMeetupDialogs() {
  const [dialogs, setDialogs] = useState<readonly OpenMeetupDialog[]>([])
  const without = (name: MeetupDialog) => (dialogs: readonly OpenMeetupDialog[]) =>
    dialogs.filter((dialog) => dialog.name !== name)
  return {
    dialogs,
    open: (name: MeetupDialog, reason?: string) =>
      setDialogs((dialogs) => [...without(name)(dialogs), { name, reason, isOpen: true }]),
    close: (name: MeetupDialog) =>
      setDialogs((dialogs) =>
        dialogs.map((dialog) => (dialog.name === name ? { ...dialog, isOpen: false } : dialog)),
      ),
    /** Once it has left the screen, unless it has been opened again. */
    forget: (name: MeetupDialog) =>
      setDialogs((dialogs) => dialogs.filter((dialog) => dialog.name !== name || dialog.isOpen)),
  }
}
