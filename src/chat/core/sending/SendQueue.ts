import { minBy, pull } from 'es-toolkit'
import { getFailureKind } from '@/core/graphql/getFailureKind'
import { perSession } from '@/core/graphql/perSession'
import { countNetworkRecoveries } from '@/core/http/networkRecoveries'
import { TimeMs } from '@/core/time/TimeMs'
import { delay, timeout } from '@/core/time/timeout'

const PAUSE_MS = 100
/** An answer that takes longer counts as lost. */
const ANSWER_MS = 20 * TimeMs.SECOND
/** How long after the first failure the message may still turn out to have arrived. */
const ARRIVAL_MS = 3 * TimeMs.SECOND

interface Sending {
  /** Rejects with the whole error. It may be called again. */
  send: () => Promise<unknown>
  /** Resolves when the push gateway repeats the message to its sender, which is as good as an answer. */
  arrival?: Promise<void>
  /** How long the answer may take. */
  answerMs?: number
  /** The place in the queue, by default the last. A message that is sent again keeps its own. */
  turn?: number
}

interface Waiting extends Sending {
  turn: number
  /** The backend failed the first time, so this is the second try. */
  isRetry?: boolean
  resolve: () => void
  reject: (failure: unknown) => void
}

/** Sends one message after the other, so that they arrive in the order in which they were written. */
export class SendQueue {
  private readonly waiting: Waiting[] = []
  private latestWork = Promise.resolve()
  private turns = 0
  private reconnections = 0

  /**
   * For when the push gateway has a connection again. A phone that was asleep doesn't always report that it was
   * offline, but what it was sending is lost all the same.
   */
  noticeReconnection(): void {
    this.reconnections++
  }

  /** Reserves a place in the queue, for a message that may have to be sent again. */
  takeTurn(): number {
    return ++this.turns
  }

  /** Resolves on the answer or the arrival, whichever comes first, so that a lost answer holds up nothing. */
  add({ turn = this.takeTurn(), ...sending }: Sending): Promise<void> {
    return new Promise((resolve, reject) => {
      this.waiting.push({ ...sending, turn, resolve, reject })
      this.latestWork = this.latestWork.then(() => this.work())
    })
  }

  /** Resolves when everything has arrived or failed. */
  finish(): Promise<void> {
    return this.latestWork
  }

  private async work(): Promise<void> {
    while (this.waiting.length) {
      await delay(PAUSE_MS)
      const next = minBy(this.waiting, ({ turn }) => turn)!
      const recoveries = this.countRecoveries()
      try {
        await this.deliver(next)
        next.resolve()
      } catch (failure) {
        const kind = getFailureKind(failure)
        // The connection is back, so this is tried again, after any earlier messages that had failed.
        if (kind !== 'refused' && this.countRecoveries() > recoveries) continue
        // If the backend has only stumbled, a second try keeps the order.
        if (kind === 'outOfReach' && navigator.onLine && !next.isRetry) {
          next.isRetry = true
          continue
        }
        next.reject(failure)
      }
      pull(this.waiting, [next])
    }
  }

  private deliver({ send, arrival, answerMs = ANSWER_MS, isRetry }: Waiting): Promise<unknown> {
    const answer = send().catch(async (failure) => {
      const canHaveArrived = getFailureKind(failure) !== 'refused' && navigator.onLine
      if (canHaveArrived && !isRetry) await delay(ARRIVAL_MS)
      throw failure
    })
    return Promise.race([answer, timeout(answerMs, 'message'), ...(arrival ? [arrival] : [])])
  }

  private countRecoveries(): number {
    return countNetworkRecoveries() + this.reconnections
  }
}

/** All conversations of one session share a queue. */
export const getSendQueue = perSession(() => new SendQueue())
