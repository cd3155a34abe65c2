import type { ReportDialogConfig } from './ReportDialogContext'

/** What the dialog for reports is given, and any that stands in for it. */
export interface ReportDialogComponentProps {
  isReportPaneOpen: boolean
  /** Closes the pane of this report, and leaves that of a later one open. */
  closeReportPane: () => void
  config: ReportDialogConfig
}
