import type { ReportDialogConfig } from './ReportDialogContext'

/** The props of the report dialog, and of any component that replaces it. */
export interface ReportDialogComponentProps {
  isReportPaneOpen: boolean
  /** Closes the pane of this report, and leaves that of a later one open. */
  closeReportPane: () => void
  config: ReportDialogConfig
}
