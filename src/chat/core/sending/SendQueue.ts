import { delay, withTimeout } from 'es-toolkit'
import type { Environment } from 'relay-runtime'
import { DEFAULT_DISPLAY_ERROR } from '@/core/graphql/graphQLErrors'
import { TimeMs } from '@/core/time/TimeMs'

const PAUSE_MS = 100
/** An answer that has not come by then counts as lost. */
const ANSWER_MS = 20 * TimeMs.SECOND
/** How long after a failure the message may still turn out to have arrived. */
const ARRIVAL_MS = 3 * TimeMs.SECOND

interface Sending {
  /** Gives the server id of the message. */
  send: () => Promise<string>
  /** Gives it when the push gateway repeats the message to its sender. */
  arrival: Promise<string>
  /** How long the answer may take. */
  answerMs?: number
}

/** The backend has answered, and does not want the message. */
export const isRefusal = (failure: unknown): boolean =>
  failure !== DEFAULT_DISPLAY_ERROR && Object(failure).extensions !== undefined

/** Sends one message after the other, so that they arrive in the order in which they were written. */
export class SendQueue {
  private last: Promise<unknown> = Promise.resolve()

  /** The answer or the arrival, whichever is first: an answer that is lost on the way holds up nobody. */
  add({ send, arrival, answerMs = ANSWER_MS }: Sending): Promise<string> {
    const sent = this.last.then(async () => {
      await delay(PAUSE_MS)
      const answer = send().catch(async (failure) => {
        if (!isRefusal(failure)) await delay(ARRIVAL_MS)
        throw failure
      })
      return withTimeout(() => Promise.race([answer, arrival]), answerMs)
    })
    this.last = sent.catch(() => {})
    return sent
  }
}

const queues = new WeakMap<Environment, SendQueue>()

/** All conversations of one session share a queue. */
export function getSendQueue(environment: Environment): SendQueue {
  const queue = queues.get(environment) ?? new SendQueue()
  queues.set(environment, queue)
  return queue
}
