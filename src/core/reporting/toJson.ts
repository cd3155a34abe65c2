import { maskAddress } from './maskAddress'

/** HTTP clients keep a request in these fields of its failure, and the session's tokens are among its headers. */
export const REQUEST_FIELDS = ['request', 'config', 'headers']

/**
 * JSON text that may leave the device: no requests, no secrets in addresses, and of a failed operation's answer the errors
 * alone. What has no JSON text gives "{}".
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
