/**
 * How one kind of call is answered. Parts that are left out stay as usual, so `{ after: 3000 }` only delays the answer.
 */
export interface ArrangedAnswer {
  data?: unknown
  /** Fails the call with this message. */
  error?: string
  code?: string
  /** Milliseconds before the answer comes. */
  after?: number
  /** No answer comes at all. */
  never?: boolean
}

/** A failure as the other side of the bridge reports it. */
export class SimulatedError extends Error {
  constructor(
    message: string,
    readonly code?: string,
  ) {
    super(message)
  }
}

export async function answerAs<Answer>(
  arranged: ArrangedAnswer | undefined,
  usual: () => Answer | Promise<Answer>,
): Promise<Answer> {
  if (arranged?.never) return new Promise(() => {})
  if (arranged?.after) await new Promise((passed) => setTimeout(passed, arranged.after))
  if (arranged?.error !== undefined) throw new SimulatedError(arranged.error, arranged.code)
  return arranged?.data === undefined ? usual() : (arranged.data as Answer)
}

/** Copies a value as a bridge does: only JSON gets through, and neither side can change the other's objects. */
export const overBridge = <Value>(value: Value): Value =>
  value === undefined ? value : JSON.parse(JSON.stringify(value))
