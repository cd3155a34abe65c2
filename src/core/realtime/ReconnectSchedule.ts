import { TimeMs } from '../time/TimeMs'

const MAX_QUICK_RETRIES = 2

const RATE_LIMIT_WAIT_MS = 10 * TimeMs.SECOND

/** A connection that has lasted for so long was a good one. */
const GOOD_CONNECTION_MS = 30 * TimeMs.SECOND

/** What has been down for so long is tried again, and then every minute. */
const DOWN_MS = 30 * TimeMs.SECOND

/** A network that has just come back may not carry anything yet. */
const HURRY_MS = 2 * TimeMs.SECOND

/** Decides when to connect again. It has to hear how the connection fares. */
export class ReconnectSchedule {
  /** A response has said that there are too many connections. */
  isRateLimited = false
  /** How many connections were replaced at once since the last good one. */
  private quickRetries = 0
  private connectedAt = 0
  /** It is set for as long as there is no connection. */
  private nextTry?: ReturnType<typeof setTimeout>

  constructor(private readonly reconnect: () => void) {}

  /** There is no connection from now on, even if one is being opened. */
  start(): void {
    // All clients lose a gateway that restarts in the same moment. They are not to come back in the same one.
    if (!this.nextTry) this.tryAfter(DOWN_MS * (1 + Math.random()))
  }

  connected(): void {
    this.stop()
    this.isRateLimited = false
    this.connectedAt = Date.now()
  }

  /** The connection has closed by itself, or is of no more use. */
  ended(): void {
    // A connection of no more use may close later. That does not make it a good one.
    if (!this.nextTry && Date.now() - this.connectedAt >= GOOD_CONNECTION_MS) this.quickRetries = 0
    this.start()
    if (this.quickRetries >= MAX_QUICK_RETRIES) return
    if (this.isRateLimited) {
      console.info('Client is rate limited. Waiting 10 seconds before retrying...')
      // By then the connection may be up again, or gone with its person.
      setTimeout(() => this.nextTry && this.reconnect(), RATE_LIMIT_WAIT_MS)
    } else {
      this.quickRetries++
      this.reconnect()
    }
  }

  /** The device has its network back, or its person the app: connects at once, and while that fails in growing pauses. */
  hurry(): void {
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
      this.reconnect()
    }, milliseconds)
  }
}
