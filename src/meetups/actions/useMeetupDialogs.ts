import { useState } from 'react'
import { isEmbeddedInMrl } from '@/core/host/hostBridge'
import { useGetQuillmarDialog } from '@/ui/get-quillmar/GetQuillmarDialogContext'
import type { MeetupDialog } from './EventRendererContext'

export interface OpenMeetupDialog {
  name: MeetupDialog
  reason?: string
  isOpen: boolean
}

/** The dialogs of one meetup that are open, or still closing. In a long list, all others cost nothing. */
export function useMeetupDialogs() {
  const [dialogs, setDialogs] = useState<readonly OpenMeetupDialog[]>([])
  const { showGetQuillmarDialog } = useGetQuillmarDialog()
  return {
    dialogs,
    open(name: MeetupDialog, reason?: string) {
      // Inside the creature's game, a meetup can't be changed.
      if (name === 'edit' && isEmbeddedInMrl) return showGetQuillmarDialog()
      setDialogs((dialogs) => [
        ...dialogs.filter((dialog) => dialog.name !== name),
        { name, reason, isOpen: true },
      ])
    },
    close: (name: MeetupDialog) =>
      setDialogs((dialogs) =>
        dialogs.map((dialog) => (dialog.name === name ? { ...dialog, isOpen: false } : dialog)),
      ),
    /** Once it has left the screen, unless it has been opened again. */
    forget: (name: MeetupDialog) =>
      setDialogs((dialogs) => dialogs.filter((dialog) => dialog.name !== name || dialog.isOpen)),
    forgetAll: () => setDialogs([]),
  }
}
