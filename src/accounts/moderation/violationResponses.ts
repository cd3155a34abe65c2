import { parseViolationReasons, type ViolationReason } from '@/core/tables/violations'
import { TimeMs } from '@/core/time/TimeMs'

interface Violation {
  reasons: ViolationReason[]
  hasAppealed: boolean
}

/** The answer is a list such as "banned:spam,other;hasappealed:true". The last item with a key counts. */
const readItems = (answer: string): Partial<Record<string, string>> =>
  Object.fromEntries(answer.split(';').map((item) => item.split(':')))

const toViolation = (reasons = '', hasAppealed?: string): Violation => ({
  reasons: parseViolationReasons(reasons),
  hasAppealed: hasAppealed === 'true',
})

/** Reads why an account is banned. The answer is expected in lower case, here and below. */
export function parseBannedResponse(answer: string): Violation {
  const { banned, hasappealed } = readItems(answer)
  return toViolation(banned, hasappealed)
}

/** `expiresAtMs` is 0 when the backend has not said when the suspension ends. */
export function parseSuspendedResponse(answer: string): Violation & { expiresAtMs: number } {
  const { suspended, reasons, hasappealed } = readItems(answer)
  return { expiresAtMs: (Number(suspended) || 0) * TimeMs.SECOND, ...toViolation(reasons, hasappealed) }
}
