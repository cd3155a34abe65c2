/** Why something can be reported. The texts are translation keys. */
export interface ReportReason {
  name: string
  /** The backend's code. */
  value: number
  /** Codes that are reported together. */
  values?: readonly number[]
  description: string
  longDescription: string
}

export const CONTENT_REPORT_REASONS: readonly ReportReason[] = []
