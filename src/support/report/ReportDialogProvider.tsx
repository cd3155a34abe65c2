import { type ComponentType, type PropsWithChildren, useMemo } from 'react'
import { lazyPart } from '@/core/loading/lazyPart'
import { useDialog } from '@/ui/dialogs/useDialog'
import type { ReportDialogComponentProps } from './ReportDialogComponentProps'
import { type ReportDialogConfig, ReportDialogContext, type ReportDialogOpener } from './ReportDialogContext'

const ReportDialogPane = lazyPart(() => import('./ReportDialogPane'))

interface Props extends PropsWithChildren {
  ReportDialogComponent?: ComponentType<ReportDialogComponentProps>
}

/** Lets every screen report something. */
export function ReportDialogProvider({ children, ReportDialogComponent = ReportDialogPane }: Props) {
  // Without `onDidDismiss`, which would unmount it: its confirmation dialog shows after the pane has closed.
  const { open, close, dialog } = useDialog((config: ReportDialogConfig, { isOpen, close }) => (
    <ReportDialogComponent isReportPaneOpen={isOpen} closeReportPane={close} config={config} />
  ))
  const opener = useMemo<ReportDialogOpener>(
    () => ({
      showReportDialog(config) {
        close()
        open(config)
      },
    }),
    [open, close],
  )
  return (
    <ReportDialogContext value={opener}>
      {children}
      {dialog}
    </ReportDialogContext>
  )
}
