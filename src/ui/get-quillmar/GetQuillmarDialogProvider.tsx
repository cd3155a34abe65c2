import { type PropsWithChildren, useMemo } from 'react'
import { isStandalone } from '@/core/platform/platform'
import { useDialog } from '../dialogs/useDialog'
import { GetQuillmarDialog, type GetQuillmarDialogProps } from './GetQuillmarDialog'
import { GetQuillmarDialogContext } from './GetQuillmarDialogContext'

type Props = PropsWithChildren<Pick<GetQuillmarDialogProps, 'features'>>

/** Lets every screen offer the phone app. */
export function GetQuillmarDialogProvider({ features, children }: Props) {
  const { open, dialog } = useDialog((_, controls) => <GetQuillmarDialog {...controls} features={features} />)
  const opener = useMemo(() => ({ showGetQuillmarDialog: () => (isStandalone ? undefined : open()) }), [open])
  return (
    <GetQuillmarDialogContext value={opener}>
      {children}
      {dialog}
    </GetQuillmarDialogContext>
  )
}
