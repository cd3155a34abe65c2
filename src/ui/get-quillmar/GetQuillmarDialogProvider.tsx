import { type PropsWithChildren, useState } from 'react'
import { isStandalone } from '@/core/platform/platform'
import { UIErrorBoundarySilent } from '../errors/UIErrorBoundarySilent'
import { GetQuillmarDialog } from './GetQuillmarDialog'
import { GetQuillmarDialogContext } from './GetQuillmarDialogContext'

/** Lets every screen offer the phone app. */
export function GetQuillmarDialogProvider({ children }: PropsWithChildren) {
  const [dialog, setDialog] = useState({ isOpen: false, openings: 0 })
  const [opener] = useState(() => ({
    showGetQuillmarDialog() {
      if (!isStandalone) setDialog(({ openings }) => ({ isOpen: true, openings: openings + 1 }))
    },
  }))
  return (
    <GetQuillmarDialogContext value={opener}>
      {children}
      {/* Each opening tries anew, should the dialog have failed before. */}
      <UIErrorBoundarySilent key={dialog.openings}>
        <GetQuillmarDialog
          isOpen={dialog.isOpen}
          close={() => setDialog((dialog) => ({ ...dialog, isOpen: false }))}
        />
      </UIErrorBoundarySilent>
    </GetQuillmarDialogContext>
  )
}
