import { createContext, type ReactNode, useContext } from 'react'
import type { ReportReason } from './reportReasons'

/** What is reported, and how the report is sent. */
export interface ReportDialogConfig {
  title: string
  description?: string
  /** Replaces the description. */
  renderDescription?: () => ReactNode
  /** Shows the person once more what they are reporting. */
  renderReportedContent?: () => ReactNode
  /** Asks why, above each reason. */
  reportReasonPrompt: string
  /** `REPORT_REASONS` without it. */
  reportReasons?: readonly ReportReason[]
  /**
   * Sends a reason's code and the person's own words. Resolves with whether the report was accepted; a failure is its
   * own to log.
   */
  report?: (reason: number, customReportReason: string) => Promise<boolean>
  /** The same for reasons that have several codes. */
  reportWithReasons?: (reasons: readonly number[], customReportReason: string) => Promise<boolean>
  /** Whoever has reported `userId` may want to block them, too. */
  confirmationShowsBlock?: boolean
  userId?: string
  displayName?: string
  /** The reported picture. Without one, nobody's rights to it can be violated. */
  imageUrl?: string | null
  /** Replaces the usual words above the button that sends the report. */
  customSubmitDisclaimer?: string
  onReportPaneWillDismiss?: () => void
  onReportPaneDidDismiss?: () => void
  onConfirmationDidDismiss?: () => void
}

export interface ReportDialogOpener {
  showReportDialog(config: ReportDialogConfig): void
}

export const ReportDialogContext = createContext<ReportDialogOpener>({ showReportDialog: () => {} })

/** Everything that can be reported is reported in the same dialog. */
export const useReportDialog = (): ReportDialogOpener => useContext(ReportDialogContext)
