import type { ReportDialogConfig } from './ReportDialogContext'

/** The props of the report dialog, and of any component that replaces it. */
export interface ReportDialogComponentProps {
  isReportPaneOpen: boolean
  /** Closes only this report's pane, not that of a report which was opened later. */
  closeReportPane: () => void
  config: ReportDialogConfig
}
