import { type Downstream, type DownstreamActionMessages, NetworkType } from './frames'
import { NetworkConnectionHandler } from './NetworkConnectionHandler'
import { PushGatewayConnection } from './PushGatewayConnection'
import { socketLog } from './socketLog'

interface Options {
  /** With the token. */
  url: string
  onMessage: (messages: DownstreamActionMessages) => void
  /** A connection is there, be it the first or another one's successor. */
  onConnected: () => void
  /** The connection has ended by itself. */
  onConnectionClosed: (state: { isRateLimited: boolean }) => void
}

interface Topic {
  namespace: string
  topicId: string
}

export const getHandlerKey = (namespace = '', topicId = ''): string => `${namespace}:${topicId}`

/**
 * One connection to the push gateway at a time. It remembers the topics that are wanted and subscribes them
 * on every connection, so it does not matter whether there is one when somebody wants a topic.
 */
export class PushGatewaySdk {
  /** The one that is there, is being opened, or has closed by itself. */
  private connection?: PushGatewayConnection
  private network?: NetworkConnectionHandler
  private isRateLimited = false
  private readonly topics = new Map<string, Topic>()

  constructor(private readonly options: Options) {}

  /** The connection has closed by itself, and nothing has taken its place. */
  get isSocketClosed(): boolean {
    return this.connection?.readyState === WebSocket.CLOSED
  }

  /** Connects for the first time. If that fails, the network's return connects. */
  async initialize(): Promise<void> {
    this.network = new NetworkConnectionHandler((isOnline) => this.followNetwork(isOnline))
    await this.connect('Error initializing socket connection')
    this.subscribeAll()
  }

  /** Puts a new connection in the place of the present one. */
  async refresh(): Promise<void> {
    socketLog.info('Refreshing PushGateway instance.')
    this.drop()
    await this.connect('Error refreshing PushGateway instance.')
    socketLog.info('Re-subscribing to all previously subscribed topics...')
    this.subscribeAll()
  }

  /** Fails when the gateway does not answer. The topics stay wanted: the next connection asks for them again. */
  async subscribe(namespace: string, topicIds: readonly string[]): Promise<void> {
    const newIds = topicIds.filter((topicId) => !this.topics.has(getHandlerKey(namespace, topicId)))
    const topics = newIds.map((topicId) => ({ namespace, topicId }))
    for (const topic of topics) this.topics.set(getHandlerKey(namespace, topic.topicId), topic)
    if (!topics.length || this.connection?.readyState !== WebSocket.OPEN) return
    try {
      const isAnswered = await this.connection.request({ subscribe: { topics } })
      if (isAnswered) socketLog.info(`Successfully subscribed to topics: ${newIds}`)
    } catch (error) {
      console.error('Error during proto send!', error)
      throw error
    }
  }

  /** The gateway is not told: it goes on with the topics for as long as this connection lasts. */
  unsubscribe(namespace: string, topicIds: readonly string[]): void {
    for (const topicId of topicIds) this.topics.delete(getHandlerKey(namespace, topicId))
  }

  /** Forgets everything and stays silent, until it is initialized again. */
  destroy(): void {
    this.topics.clear()
    this.network?.stop()
    this.drop()
  }

  /** Stays undecided when another attempt takes its place. */
  private async connect(failureText: string): Promise<void> {
    socketLog.info('Establishing Socket Connection')
    try {
      this.connection = new PushGatewayConnection(this.options.url, {
        onFrame: (frame) => this.receive(frame),
        onClosed: () => {
          socketLog.info('Socket connection was CLOSED.')
          this.options.onConnectionClosed({ isRateLimited: this.isRateLimited })
        },
      })
      await this.connection.opened
    } catch (error) {
      this.connection = undefined
      socketLog.info('Socket Connection ERROR')
      socketLog.error(failureText, error)
      throw error
    }
    socketLog.info('Socket Connection SUCCESS')
    this.isRateLimited = false
  }

  private subscribeAll(): void {
    this.connection?.send({ subscribe: { topics: [...this.topics.values()] } })
    this.options.onConnected()
  }

  private drop(): void {
    if (!this.connection) return
    this.connection.close()
    this.connection = undefined
    socketLog.info('Socket CLOSED')
  }

  private followNetwork(isOnline: boolean): void {
    if (isOnline) {
      socketLog.info('Network connection is back ONLINE. Reconnecting socket...')
      this.refresh().catch(() => {})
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
      this.refresh().catch(() => {})
    } else if (response?.debugMessage?.toLowerCase().includes('connection limited')) {
      socketLog.warn('Client is rate limited.', response.debugMessage)
      this.isRateLimited = true
    }
  }
}
