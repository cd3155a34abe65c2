import { type ComponentType, type PropsWithChildren, useMemo, useState } from 'react'
import { lazyPart } from '@/core/loading/lazyPart'
import { DialogErrorBoundary } from '@/ui/dialogs/DialogErrorBoundary'
import type { ReportDialogComponentProps } from './ReportDialogComponentProps'
import { type ReportDialogConfig, ReportDialogContext, type ReportDialogOpener } from './ReportDialogContext'

const ReportDialogPane = lazyPart(() => import('./ReportDialogPane'))

interface Props extends PropsWithChildren {
  ReportDialogComponent?: ComponentType<ReportDialogComponentProps>
}

/** Lets every screen report something. */
export function ReportDialogProvider({ children, ReportDialogComponent = ReportDialogPane }: Props) {
  const [dialog, setDialog] = useState<{ config: ReportDialogConfig; isOpen: boolean } | null>(null)
  const opener = useMemo<ReportDialogOpener>(
    () => ({ showReportDialog: (config) => setDialog({ config, isOpen: true }) }),
    [],
  )
  return (
    <ReportDialogContext value={opener}>
      {children}
      {dialog && (
        <DialogErrorBoundary forget={() => setDialog(null)}>
          <ReportDialogComponent
            isReportPaneOpen={dialog.isOpen}
            closeReportPane={() =>
              setDialog((latest) =>
                latest?.config === dialog.config ? { ...latest, isOpen: false } : latest,
              )
            }
            config={dialog.config}
          />
        </DialogErrorBoundary>
      )}
    </ReportDialogContext>
  )
}
