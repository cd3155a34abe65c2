import { createContext, type ReactNode, useContext } from 'react'
import type { ReportReason } from './reportReasons'

/** What is reported, and how the report is sent. */
export interface ReportDialogConfig {
  title: string
  description?: string
  /** Replaces the description. */
  renderDescription?: () => ReactNode
  /** Shows the person what they are reporting. */
  renderReportedContent?: () => ReactNode
  /** The question at the top of the page that explains the selected reason. */
  reportReasonPrompt: string
  /** The default is `REPORT_REASONS`. */
  reportReasons?: readonly ReportReason[]
  /**
   * Sends a reason's code and the person's own words. Resolves to whether the report was accepted, and logs failures
   * itself.
   */
  report?: (reason: number, customReportReason: string) => Promise<boolean>
  /** The same for reasons that have several codes. */
  reportWithReasons?: (reasons: readonly number[], customReportReason: string) => Promise<boolean>
  /** Whether the confirmation offers to block the person behind the content, who is given by the next two fields. */
  confirmationShowsBlock?: boolean
  userId?: string
  displayName?: string
  /** The reported picture. Without one, the reason "Intellectual property" is not offered. */
  imageUrl?: string | null
  /** Replaces the usual text above the button that sends the report. */
  customSubmitDisclaimer?: string
  onReportPaneWillDismiss?: () => void
  onReportPaneDidDismiss?: () => void
  onConfirmationDidDismiss?: () => void
}

export interface ReportDialogOpener {
  showReportDialog(config: ReportDialogConfig): void
}

export const ReportDialogContext = createContext<ReportDialogOpener>({ showReportDialog: () => {} })

/** Everything that can be reported uses the same dialog. */
export const useReportDialog = (): ReportDialogOpener => useContext(ReportDialogContext)
