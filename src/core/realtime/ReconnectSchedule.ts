import { TimeMs } from '../time/TimeMs'

const MAX_QUICK_RETRIES = 2

const RATE_LIMIT_WAIT_MS = 10 * TimeMs.SECOND

/** A connection that has lasted this long was a good one: when it ends, quick retries are allowed again. */
const GOOD_CONNECTION_MS = 30 * TimeMs.SECOND

/** The earliest time of the first regular attempt after a connection is lost. Others follow every minute. */
const DOWN_MS = 30 * TimeMs.SECOND

/** A network that has just come back may not work yet, so the second attempt comes soon. */
const HURRY_MS = 2 * TimeMs.SECOND

/**
 * Decides when to connect again. Its owner reports the state of the connection: `start`, `connected`, `disconnected`.
 */
export class ReconnectSchedule {
  /** Whether a response said that there are too many connections. */
  isRateLimited = false
  /** How many connections were replaced at once since the last good one. */
  private quickRetries = 0
  private connectedAt = 0
  /** The timer of the next attempt. It is set for as long as there is no connection. */
  private nextTry?: ReturnType<typeof setTimeout>

  constructor(
    private readonly reconnect: () => void,
    /**
     * Called about once a minute while no connection opens. The quick attempts after a return don't count: an open chat
     * is still loading what it missed, and would have to start again.
     */
    private readonly onStillDown: () => void,
  ) {}

  /** Call it when the connection is lost, or while one is being opened. */
  start(): void {
    // When a gateway restarts, all clients lose it at once. The random delay keeps them from all coming back at once.
    if (!this.nextTry) this.tryAfter(DOWN_MS * (1 + Math.random()))
  }

  connected(): void {
    this.stop()
    this.isRateLimited = false
    this.connectedAt = Date.now()
  }

  /** The connection has closed by itself, or is no longer usable. */
  disconnected(): void {
    // A connection that was given up earlier may close only now, which must not make it count as good.
    if (!this.nextTry && Date.now() - this.connectedAt >= GOOD_CONNECTION_MS) this.quickRetries = 0
    this.start()
    if (this.quickRetries >= MAX_QUICK_RETRIES) return
    if (this.isRateLimited) {
      console.info('Client is rate limited. Waiting 10 seconds before retrying...')
      // By then there may be a connection again, or the person may have left.
      setTimeout(() => this.nextTry && this.reconnect(), RATE_LIMIT_WAIT_MS)
    } else {
      this.quickRetries++
      this.reconnect()
    }
  }

  /** Call it when the network or the person is back: connects at once, and again after growing pauses. */
  reconnectNow(): void {
    this.stop()
    this.tryAfter(HURRY_MS)
    this.reconnect()
  }

  stop(): void {
    clearTimeout(this.nextTry)
    this.nextTry = undefined
  }

  private tryAfter(milliseconds: number): void {
    this.nextTry = setTimeout(() => {
      this.tryAfter(Math.min(2 * milliseconds, TimeMs.MINUTE))
      if (milliseconds >= DOWN_MS) this.onStillDown()
      this.reconnect()
    }, milliseconds)
  }
}
