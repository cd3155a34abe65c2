import { getClientInfo } from './clientInfoSource'
import { sendErrorReport } from './errorReports'
import { isDisplayableGraphQLError, isGraphQLErrorWithPath } from './isGraphQLError'
import { toJson } from './toJson'

/** Sends a caught failure to the error-reporting service, as an error named after the place where it was caught. */
export function captureError(
  action: string,
  method: string,
  file: string,
  error: unknown,
  _fatal = false,
  errorName?: string,
  context: Record<string, unknown> = {},
): void {
  const errorContext = JSON.parse(toJson(context))
  const getDetails = () => {
    const interopVersion = String(getClientInfo().InteropVersion ?? 'standalone')
    return { tags: { action, method, file, interopVersion }, contexts: { errorContext } }
  }

  let chosen = new Error('Unknown')
  try {
    if (error instanceof Error) {
      chosen = error
    } else if (
      typeof error === 'string' ||
      isGraphQLErrorWithPath(error) ||
      isDisplayableGraphQLError(error)
    ) {
      chosen = new Error(typeof error === 'string' ? error : error.message)
      chosen.name = `${file.charAt(0).toUpperCase()}${file.slice(1)}Error`
    }
    if (errorName) chosen.name = errorName
  } catch (failure) {
    sendErrorReport(failure, getDetails)
  }
  sendErrorReport(chosen, getDetails)
}
