import { isCancelled } from '../http/isCancelled'
import { captureError } from './captureError'
import { sendErrorReport } from './errorReports'
import { sendException } from './googleAnalytics'
import { toJson } from './toJson'
import { withoutRequest } from './withoutRequest'

/** When one way of reporting fails, the others must still run, and the caller must not get a second error. */
const attempt = (tell: () => void): void => {
  try {
    tell()
  } catch {}
}

/**
 * The one way to report a caught failure. It never throws. What was cancelled, as by a logout, has not failed. People
 * search reports by `action`, `method` and `file`, so these stay the same when the code moves.
 */
export const logError = (
  action: string,
  method: string,
  file: string,
  error: unknown,
  fatal = false,
  errorName?: string,
  context?: Record<string, unknown>,
): void => {
  if (isCancelled(error)) return
  attempt(() => sendException(`error ${action} during ${method}() in ${file}: ${toJson(error)}`, fatal))
  attempt(() => console.error(withoutRequest(error)))
  attempt(() => captureError(action, method, file, error, fatal, errorName, context))
}

/** Reports every uncaught error. */
export const reportUncaughtError = ({ error, message }: ErrorEvent): void => {
  // The message that browsers give when size observers have more to report in the next frame.
  if (message.startsWith('ResizeObserver loop')) return
  attempt(() => sendException(`uncaught error: ${toJson(error)}`, true))
  attempt(() => sendErrorReport(withoutRequest(error)))
  attempt(() => console.error(withoutRequest(error)))
}

window.addEventListener('error', reportUncaughtError)
