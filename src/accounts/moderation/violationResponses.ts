import { parseViolationReasons, type ViolationReason } from '@/core/tables/violations'
import { TimeMs } from '@/core/time/TimeMs'

interface Violation {
  reasons: ViolationReason[]
  hasAppealed: boolean
}

/** The answer is a list such as "banned:spam,other;hasappealed:true". If a key is repeated, its last value counts. */
const readItems = (response: string): Partial<Record<string, string>> =>
  Object.fromEntries(response.split(';').map((item) => item.split(':')))

const toViolation = (reasons = '', hasAppealed?: string): Violation => ({
  reasons: parseViolationReasons(reasons),
  hasAppealed: hasAppealed === 'true',
})

/** Reads why an account is banned. The answer is expected in lower case, here and below. */
export function parseBannedResponse(response: string): Violation {
  const { banned, hasappealed } = readItems(response)
  return toViolation(banned, hasappealed)
}

/** `expiresAtMs` is 0 when the backend has not said when the suspension ends. */
export function parseSuspendedResponse(response: string): Violation & { expiresAtMs: number } {
  const { suspended, reasons, hasappealed } = readItems(response)
  return { expiresAtMs: (Number(suspended) || 0) * TimeMs.SECOND, ...toViolation(reasons, hasappealed) }
}
