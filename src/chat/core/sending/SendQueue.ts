import { delay, withTimeout } from 'es-toolkit'
import type { Environment } from 'relay-runtime'
import { DEFAULT_DISPLAY_ERROR } from '@/core/graphql/graphQLErrors'
import { countNetworkReturns } from '@/core/http/networkReturns'
import { TimeMs } from '@/core/time/TimeMs'

const PAUSE_MS = 100
/** An answer that has not come by then counts as lost. */
const ANSWER_MS = 20 * TimeMs.SECOND
/** How long after a failure the message may still turn out to have arrived. */
const ARRIVAL_MS = 3 * TimeMs.SECOND

interface Sending {
  /** Rejects with the whole error. It may be called again. */
  send: () => Promise<unknown>
  /** Resolves when the push gateway repeats the message to its sender, which is as good as an answer. */
  arrival?: Promise<void>
  /** How long the answer may take. */
  answerMs?: number
}

/** The backend has answered, and does not want the message. */
export const isRefusal = (failure: unknown): boolean =>
  failure !== DEFAULT_DISPLAY_ERROR && Object(failure).extensions !== undefined

/** Sends one message after the other, so that they arrive in the order in which they were written. */
export class SendQueue {
  private last: Promise<unknown> = Promise.resolve()
  private reconnections = 0

  /**
   * For when the push gateway has a connection again. A phone that has slept does not always say that it was offline, but
   * what was on its way then is lost all the same.
   */
  noticeReconnection(): void {
    this.reconnections++
  }

  /** Resolves with the answer or the arrival, whichever is first: an answer that is lost on the way holds up nobody. */
  add(sending: Sending): Promise<void> {
    const sent = this.last.then(() => this.deliver(sending))
    this.last = sent.catch(() => {})
    return sent
  }

  private async deliver(sending: Sending): Promise<void> {
    const { send, arrival, answerMs = ANSWER_MS } = sending
    await delay(PAUSE_MS)
    const returns = this.countReturns()
    const answer = send().catch(async (failure) => {
      if (!isRefusal(failure) && navigator.onLine) await delay(ARRIVAL_MS)
      throw failure
    })
    try {
      await withTimeout(() => Promise.race(arrival ? [answer, arrival] : [answer]), answerMs)
    } catch (failure) {
      // It has its turn again before those that were written later.
      if (!isRefusal(failure) && this.countReturns() > returns) return this.deliver(sending)
      throw failure
    }
  }

  private countReturns(): number {
    return countNetworkReturns() + this.reconnections
  }
}

const queues = new WeakMap<Environment, SendQueue>()

/** All conversations of one session share a queue. */
export function getSendQueue(environment: Environment): SendQueue {
  const queue = queues.get(environment) ?? new SendQueue()
  queues.set(environment, queue)
  return queue
}
