import { TimeMs } from '../time/TimeMs'
import { type Downstream, type DownstreamActionMessages, NetworkType } from './frames'
import { NetworkConnectionHandler } from './NetworkConnectionHandler'
import { PushGatewayConnection } from './PushGatewayConnection'
import { ReconnectSchedule } from './ReconnectSchedule'
import { socketLog } from './socketLog'

interface Options {
  /** Includes the token. */
  url: string
  onMessage: (messages: DownstreamActionMessages) => void
  /** Called after every new connection, not only the first. */
  onConnected: () => void
  /**
   * Called after topics have been subscribed again, since pushes that the gateway sent in between are lost. While no
   * connection opens, it is also called about once a minute, with `isDown`.
   */
  onMissed: (topics: Topic[], isDown?: boolean) => void
}

export interface Topic {
  namespace: string
  topicId: string
}

export const getTopicKey = (namespace = '', topicId = ''): string => `${namespace}:${topicId}`

/** If the first connection takes no longer than this, hardly any push can have been missed. */
const SHORT_START_MS = 5 * TimeMs.SECOND

/** Short, because somebody is waiting for what they missed. A good connection answers sooner. */
const CHECK_TIMEOUT_MS = 2 * TimeMs.SECOND

/**
 * Keeps one connection to the push gateway at a time, and opens another one when it ends. It remembers which topics are
 * wanted and subscribes to them on every connection, so a topic can be requested at any time.
 */
export class PushGatewaySdk {
  /** The connection that is open, is being opened, or has closed by itself. */
  private connection?: PushGatewayConnection
  private network?: NetworkConnectionHandler
  private readonly topics = new Map<string, Topic>()
  /** Callers that wait for topics which could not be subscribed without a connection. */
  private awaitingConnection: (() => void)[] = []
  private startedAt = 0
  /** Whether the gateway has answered on any connection yet. */
  private hasListened = false
  private readonly schedule = new ReconnectSchedule(
    () => this.refresh(),
    () => document.hidden || this.options.onMissed([...this.topics.values()], true),
  )

  constructor(private readonly options: Options) {}

  /** Connects, and reconnects whenever the connection is lost, until `destroy`. */
  async initialize(startedAt = Date.now()): Promise<void> {
    this.startedAt = startedAt
    this.network = new NetworkConnectionHandler((isOnline) => this.followNetwork(isOnline))
    document.addEventListener('visibilitychange', this.checkOnReturn)
    try {
      await this.connect()
    } catch (error) {
      socketLog.error('Error initializing socket connection', error)
    }
  }

  /**
   * Resolves when the gateway has answered, even if on a later connection. Rejects if it does not answer on the current
   * one. The topics stay wanted: the next connection requests them again.
   */
  async subscribe(namespace: string, topicIds: readonly string[]): Promise<void> {
    const newIds = topicIds.filter((topicId) => !this.topics.has(getTopicKey(namespace, topicId)))
    const topics = newIds.map((topicId) => ({ namespace, topicId }))
    for (const topic of topics) this.topics.set(getTopicKey(namespace, topic.topicId), topic)
    if (!topics.length) return
    if (this.connection?.readyState !== WebSocket.OPEN) {
      return new Promise((resolve) => void this.awaitingConnection.push(resolve))
    }
    const isAnswered = await this.request(this.connection, topics)
    if (isAnswered) socketLog.info(`Successfully subscribed to topics: ${newIds}`)
  }

  /** The gateway is not told, so it keeps sending pushes on these topics until this connection ends. */
  unsubscribe(namespace: string, topicIds: readonly string[]): void {
    for (const topicId of topicIds) this.topics.delete(getTopicKey(namespace, topicId))
  }

  /** Forgets everything and stays silent, until it is initialized again. */
  destroy(): void {
    this.topics.clear()
    this.network?.stop()
    document.removeEventListener('visibilitychange', this.checkOnReturn)
    this.schedule.stop()
    this.drop()
  }

  /** Replaces the current connection with a new one. */
  private async refresh(): Promise<void> {
    socketLog.info('Refreshing PushGateway instance.')
    this.drop()
    try {
      await this.connect()
      socketLog.info('Re-subscribing to all previously subscribed topics...')
    } catch (error) {
      socketLog.error('Error refreshing PushGateway instance.', error)
      console.error(`Error refreshing connection: ${(error as Error).message}`)
    }
  }

  /** Stays pending when another attempt replaces this one. */
  private async connect(): Promise<void> {
    socketLog.info('Establishing Socket Connection')
    this.schedule.start()
    try {
      this.connection = new PushGatewayConnection(this.options.url, {
        onFrame: (frame) => this.receive(frame),
        onClosed: () => {
          socketLog.info('Socket connection was CLOSED.')
          this.schedule.disconnected()
        },
        // One topic is enough for an answer.
        onSilence: () => this.check([...this.topics.values()].slice(0, 1)),
      })
      await this.connection.opened
    } catch (error) {
      this.connection = undefined
      socketLog.info('Socket Connection ERROR')
      throw error
    }
    socketLog.info('Socket Connection SUCCESS')
    this.schedule.connected()
    this.resume(this.connection).catch(() => {})
    this.options.onConnected()
  }

  /** Subscribes to all topics again. `onMissed` is called even if the gateway refuses: no better moment will come. */
  private async resume(connection: PushGatewayConnection): Promise<void> {
    const topics = [...this.topics.values()]
    const awaiting = this.awaitingConnection.splice(0)
    if (!(await this.request(connection, topics))) return void this.awaitingConnection.push(...awaiting)
    for (const resolve of awaiting) resolve()
    const isGoodStart = !this.hasListened && Date.now() - this.startedAt < SHORT_START_MS
    this.hasListened = true
    if (!isGoodStart) this.options.onMissed(topics)
  }

  /** Resolves to whether the gateway answered before the connection ended. A timeout replaces the connection. */
  private async request(connection: PushGatewayConnection, topics: Topic[]): Promise<boolean> {
    try {
      return await connection.request({ subscribe: { topics } })
    } catch (error) {
      console.error('Error during proto send!', error)
      this.schedule.disconnected()
      throw error
    }
  }

  private drop(): void {
    if (!this.connection) return
    this.connection.close()
    this.connection = undefined
    socketLog.info('Socket CLOSED')
  }

  /**
   * Phones often cut the connection of an app in the background, or when they change the network, without a "close" event.
   */
  private async check(topics: Topic[], timeoutMs?: number): Promise<void> {
    if (document.hidden) return
    const { connection } = this
    if (connection?.readyState !== WebSocket.OPEN) return this.schedule.reconnectNow()
    await connection.request({ subscribe: { topics } }, timeoutMs).catch(() => {
      if (connection === this.connection) this.schedule.reconnectNow()
    })
  }

  private readonly checkOnReturn = () => this.check([...this.topics.values()], CHECK_TIMEOUT_MS)

  private followNetwork(isOnline: boolean): void {
    if (isOnline) {
      socketLog.info('Network connection is back ONLINE. Reconnecting socket...')
      this.schedule.reconnectNow()
    } else {
      socketLog.info('Network connection OFFLINE.')
    }
  }

  private receive({ downstream, probe, drain, response }: Downstream): void {
    if (downstream) {
      this.options.onMessage(downstream)
    } else if (probe) {
      socketLog.info('Server PROBE request received. Acknowledging...')
      const { probeStartMs } = probe
      if (!probeStartMs) return
      this.connection?.send({
        probe: { probeStartMs, gameContext: 'none', networkType: NetworkType.UNSET },
      })
    } else if (drain) {
      socketLog.info('Server DRAIN received. Resetting connection...')
      this.schedule.disconnected()
    } else if (response?.debugMessage?.toLowerCase().includes('connection limited')) {
      socketLog.warn('Client is rate limited.', response.debugMessage)
      this.schedule.isRateLimited = true
    }
  }
}
