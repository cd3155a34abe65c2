import { TimeMs } from '../time/TimeMs'
import { delay } from '../time/timeout'

const MAX_WAIT_MS = 3 * TimeMs.SECOND

const unanswered = new Set<Promise<unknown>>()

export function noteMutation<Answer>(answer: Promise<Answer>): Promise<Answer> {
  const forget = () => void unanswered.delete(answer)
  unanswered.add(answer)
  answer.then(forget, forget)
  return answer
}

/** Resolves when all mutations that have been sent are answered, or after some seconds. */
export const untilMutationsAnswered = async (): Promise<void> => {
  if (unanswered.size) await Promise.race([Promise.allSettled(unanswered), delay(MAX_WAIT_MS)])
}
