import { maskAddress } from './maskAddress'
import { REQUEST_FIELDS, toJson } from './toJson'

/**
 * A failed request in a form that may be shown: its message, status, path and answer, but not what was sent, which
 * includes the session's tokens. Any other error is returned as it is.
 */
export function withoutRequest(error: unknown): unknown {
  if (typeof error !== 'object' || !error || !REQUEST_FIELDS.some((field) => field in error)) return error
  const shown = JSON.parse(toJson(error))
  if (!(error instanceof Error)) return shown
  const { name, message, stack = '' } = error
  return Object.assign(new Error(maskAddress(message)), shown, { name, stack: maskAddress(stack) })
}
