import { TimeMs } from '../time/TimeMs'
import { delay } from '../time/timeout'

const MAX_WAIT_MS = 3 * TimeMs.SECOND

const unanswered = new Set<Promise<unknown>>()

/** Call this for mutations that may change what pages show. */
export function trackMutation<Answer>(answer: Promise<Answer>): Promise<Answer> {
  const forget = () => void unanswered.delete(answer)
  unanswered.add(answer)
  answer.then(forget, forget)
  return answer
}

/**
 * Resolves when all mutations sent so far are answered, or after a few seconds. In the latter case, `onLateAnswers` is
 * called once they are answered, since they may change what was loaded in the meantime.
 */
export async function untilMutationsAnswered(onLateAnswers: () => void): Promise<void> {
  if (!unanswered.size) return
  let isLate = false
  const answers = Promise.allSettled(unanswered).then(() => isLate && onLateAnswers())
  await Promise.race([answers, delay(MAX_WAIT_MS)])
  isLate = true
}
