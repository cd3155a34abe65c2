import { AppConfig } from '../config/AppConfig'
import { afterFirstPaint } from './afterFirstPaint'

interface ReportUser {
  id: string
}

interface Details {
  tags?: Record<string, string>
  contexts?: Record<string, Record<string, unknown>>
}

let user: ReportUser | null = null

/** The person to whom later error reports belong; null for nobody. */
export const setErrorReportUser = (next: ReportUser | null): void => {
  user = next
}

/**
 * The error-reporting client loads after the first paint, and only if the build has an address for reports. Until then,
 * reports wait in order.
 */
const client = AppConfig.get('QUILLMAR_APP_SENTRY_DSN_KEY')
  ? afterFirstPaint().then(() => import('./errorReportClient'))
  : undefined
client?.catch(() => {})

/** `getDetails` is called only when the report is sent. */
export function sendErrorReport(error: unknown, getDetails: () => Details = () => ({})): void {
  const reporter = user ?? {}
  client
    ?.then(({ captureException }) => captureException(error, { user: reporter, ...getDetails() }))
    .catch(() => {})
}
