import type { Downstream, DownstreamActionMessages } from './frames'
import { NetworkType } from './frames'
import { NetworkConnectionHandler } from './NetworkConnectionHandler'
import { PushGatewayConnection } from './PushGatewayConnection'
import { socketLog } from './socketLog'

interface Topic {
  namespace: string
  topicId: string
  /** Where it has been subscribed. On any other connection it still has to be. */
  subscribedOn?: PushGatewayConnection
}

interface Options {
  /** With the token. */
  url: string
  onMessage: (messages: DownstreamActionMessages) => void
  /** A connection is there, be it the first or another one's successor. */
  onConnected: () => void
  /** The connection has ended by itself. */
  onConnectionClosed: (state: { isRateLimited: boolean }) => void
}

const GAME_CONTEXT = 'none'

export const getHandlerKey = (namespace = '', topicId = ''): string => `${namespace}:${topicId}`

/**
 * The line to the push gateway: one connection at a time. It remembers the topics that are wanted and subscribes them
 * on every connection, so it does not matter whether there is one when somebody wants a topic.
 */
export class PushGatewaySdk {
  private connection?: PushGatewayConnection
  private network?: NetworkConnectionHandler
  private isRateLimited = false
  private readonly topics = new Map<string, Topic>()

  constructor(private readonly options: Options) {}

  get isSocketOpen(): boolean {
    return Boolean(this.connection?.isOpen)
  }

  /** No connection was there, or the last attempt has failed. */
  get isSocketDestroyed(): boolean {
    return !this.connection
  }

  /** Connects for the first time. If that fails, the network's return connects. */
  async initialize(): Promise<void> {
    this.network = new NetworkConnectionHandler((isOnline) => this.followNetwork(isOnline))
    await this.connect('Error initializing socket connection')
  }

  /** Puts a new connection in the place of the present one. */
  async refresh(): Promise<void> {
    socketLog.info('Refreshing PushGateway instance.')
    this.drop()
    await this.connect('Error refreshing PushGateway instance.')
  }

  /** Fails when the gateway does not answer. The topics then come with the next connection, or when asked for again. */
  async subscribe(namespace: string, topicIds: readonly string[]): Promise<void> {
    const { connection } = this
    const topics = topicIds
      .map((topicId) => this.remember(namespace, topicId))
      .filter(({ subscribedOn }) => subscribedOn !== connection)
    if (!connection || !topics.length) return
    try {
      await connection.request(this.createSubscription(connection, topics))
    } catch (error) {
      console.error('Error during proto send!', error)
      for (const topic of topics) topic.subscribedOn = undefined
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
    this.network = undefined
    this.drop()
  }

  private remember(namespace: string, topicId: string): Topic {
    const key = getHandlerKey(namespace, topicId)
    const topic = this.topics.get(key) ?? { namespace, topicId }
    this.topics.set(key, topic)
    return topic
  }

  private createSubscription(connection: PushGatewayConnection, topics: Topic[]) {
    for (const topic of topics) topic.subscribedOn = connection
    return { subscribe: { topics: topics.map(({ namespace, topicId }) => ({ namespace, topicId })) } }
  }

  private async connect(failureText: string): Promise<void> {
    const { network } = this
    socketLog.info('Establishing Socket Connection')
    try {
      const connection = await PushGatewayConnection.open(this.options.url, {
        onFrame: (frame) => this.receive(frame),
        onClosed: () => {
          socketLog.info('Socket connection was CLOSED.')
          this.options.onConnectionClosed({ isRateLimited: this.isRateLimited })
        },
      })
      // Its person has left meanwhile.
      if (!network || network !== this.network) return connection.close()
      socketLog.info('Socket Connection SUCCESS')
      // Another attempt may have come first.
      this.drop()
      this.connection = connection
      this.isRateLimited = false
      connection.send(this.createSubscription(connection, [...this.topics.values()]))
      this.options.onConnected()
    } catch (error) {
      socketLog.error(failureText, error)
      throw error
    }
  }

  private drop(): void {
    this.connection?.close()
    this.connection = undefined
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
    if (downstream) this.options.onMessage(downstream)
    if (probe) {
      socketLog.info('Server PROBE request received. Acknowledging...')
      const { probeStartMs } = probe
      const answer = { probeStartMs, gameContext: GAME_CONTEXT, networkType: NetworkType.UNSET }
      if (probeStartMs) this.connection?.send({ probe: answer })
    }
    if (drain) {
      socketLog.info('Server DRAIN received. Resetting connection...')
      this.refresh().catch(() => {})
    }
    if (response?.debugMessage?.toLowerCase().includes('connection limited')) {
      socketLog.warn('Client is rate limited.', response.debugMessage)
      this.isRateLimited = true
    }
  }
}
