import type { ReportDialogConfig } from './ReportDialogContext'

/** The props of the report dialog, and of any component that replaces it. */
export interface ReportDialogComponentProps {
  isReportPaneOpen: boolean
  /** Closes the pane of this report, but not that of a later one. */
  closeReportPane: () => void
  config: ReportDialogConfig
}
