import { createContext, type ReactNode, useContext } from 'react'
import type { ReportReason } from './reportReasons'

export interface ReportDialogConfig {
  title: string
  description?: string
  renderDescription?: () => ReactNode
  renderReportedContent?: () => ReactNode
  reportReasonPrompt: string
  reportReasons?: readonly ReportReason[]
  /** Resolves with whether the report was accepted. */
  report?: (reason: number, customReportReason: string) => Promise<boolean>
  reportWithReasons?: (reasons: readonly number[], customReportReason: string) => Promise<boolean>
  confirmationShowsBlock?: boolean
  userId?: string
  displayName?: string
  imageUrl?: string
  customSubmitDisclaimer?: string
  onReportPaneWillDismiss?: () => void
  onReportPaneDidDismiss?: () => void
  onConfirmationDidDismiss?: () => void
}

export interface ReportDialog {
  showReportDialog(config: ReportDialogConfig): void
}

export const ReportDialogContext = createContext<ReportDialog>({ showReportDialog: () => {} })

export const useReportDialog = (): ReportDialog => useContext(ReportDialogContext)
