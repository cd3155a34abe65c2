import { type PropsWithChildren, useMemo } from 'react'
import { isStandalone } from '@/core/platform/platform'
import { useDialog } from '../dialogs/useDialog'
import { GetQuillmarDialog } from './GetQuillmarDialog'
import { GetQuillmarDialogContext } from './GetQuillmarDialogContext'

/** Lets every screen offer the phone app. */
export function GetQuillmarDialogProvider({ children }: PropsWithChildren) {
  const { open, dialog } = useDialog((_, controls) => <GetQuillmarDialog {...controls} />)
  const opener = useMemo(() => ({ showGetQuillmarDialog: () => (isStandalone ? undefined : open()) }), [open])
  return (
    <GetQuillmarDialogContext value={opener}>
      {children}
      {dialog}
    </GetQuillmarDialogContext>
  )
}
