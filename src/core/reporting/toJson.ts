import { maskAddress } from './maskAddress'

/** HTTP clients keep the request in these fields of a failure, and its headers contain the session's tokens. */
export const REQUEST_FIELDS = ['request', 'config', 'headers']

/**
 * JSON that may leave the device: without requests or secrets in addresses, and with only the errors from the answer of
 * a failed operation. Anything that can't be written as JSON becomes "{}".
 */
export function toJson(value: unknown): string {
  try {
    return String(
      JSON.stringify(value, function (this: object, key, part) {
        if (REQUEST_FIELDS.includes(key) || (key === 'data' && 'errors' in this)) return undefined
        return typeof part === 'string' ? maskAddress(part) : part
      }),
    )
  } catch {
    return '{}'
  }
}
