import { TimeMs } from '@/core/time/TimeMs'
import { decodePushPayload, type PushPayloads, type PushPayloadType } from './decodePushPayload'
import type { DownstreamActionMessages } from './frames'
import { getHandlerKey, PushGatewaySdk } from './PushGatewaySdk'

const RATE_LIMIT_WAIT_MS = 10 * TimeMs.SECOND

/** When so many reconnects have failed, only the network's return starts another one. */
const MAX_QUICK_RETRIES = 2

export type PushHandler<Type extends PushPayloadType> = (payload: PushPayloads[Type]) => void

// biome-ignore lint/suspicious/noExplicitAny: the payload type that stands beside it says what it takes
type AnyHandler = (payload: any) => void

/** Who wants to hear what, by topic. It keeps the connection to the push gateway up and hands on what comes. */
export class PushGatewayClient {
  private readonly sdk: PushGatewaySdk
  private readonly handlers = new Map<string, Map<AnyHandler, PushPayloadType>>()
  /** The reconnects that this has begun since one of them succeeded. */
  private retryCount = 0

  constructor(url: string, onConnected: () => void) {
    this.sdk = new PushGatewaySdk({
      url,
      onConnected,
      onMessage: (messages) => this.dispatch(messages),
      onConnectionClosed: ({ isRateLimited }) => this.reconnect(isRateLimited),
    })
  }

  initialize(): Promise<void> {
    return this.sdk.initialize()
  }

  destroy(): void {
    this.sdk.destroy()
  }

  /** Never fails: what the gateway does not confirm now comes with the next connection. */
  async subscribeToTopics(namespace: string, topicIds: readonly string[]): Promise<void> {
    await this.sdk
      .subscribe(namespace, topicIds)
      .catch(() => console.error(`Failed to subscribe to topics: ${topicIds.join()}`))
  }

  /** Topics that still have handlers stay. */
  unsubscribeFromTopics(namespace: string, topicIds: readonly string[]): void {
    const isUnused = (topicId: string) => !this.handlers.has(getHandlerKey(namespace, topicId))
    this.sdk.unsubscribe(namespace, topicIds.filter(isUnused))
  }

  /** A handler hears each payload of its topic and type once, however often it is registered. */
  registerHandler<Type extends PushPayloadType>(
    namespace: string,
    topicId: string,
    payloadType: Type,
    handler: PushHandler<Type>,
  ): void {
    const key = getHandlerKey(namespace, topicId)
    const handlers = this.handlers.get(key) ?? new Map()
    this.handlers.set(key, handlers.set(handler, payloadType))
    this.subscribeToTopics(namespace, [topicId])
  }

  unregisterHandler(
    namespace: string,
    topicId: string,
    handler: AnyHandler,
    unsubscribeWhenUnused = true,
  ): void {
    const key = getHandlerKey(namespace, topicId)
    const handlers = this.handlers.get(key)
    if (!handlers?.delete(handler) || handlers.size) return
    this.handlers.delete(key)
    if (unsubscribeWhenUnused) this.sdk.unsubscribe(namespace, [topicId])
  }

  /** Only the first action of a frame counts. */
  private dispatch({ messages: [action] = [] }: DownstreamActionMessages): void {
    attempt(() => {
      const push = action && decodePushPayload(action.method ?? 0, action.payload ?? new Uint8Array())
      if (!push) return
      // A copy, since a handler may register others.
      const handlers = [...(this.handlers.get(getHandlerKey(push.namespace, push.topicId)) ?? [])]
      for (const [handler, type] of handlers) {
        if (type === push.payloadType) attempt(() => handler(push.payload))
      }
    })
  }

  private reconnect(isRateLimited: boolean): void {
    if (this.retryCount >= MAX_QUICK_RETRIES) return
    if (isRateLimited) {
      console.info('Client is rate limited. Waiting 10 seconds before retrying...')
      // By then the connection may be up again, or gone with its person.
      setTimeout(() => this.sdk.isSocketClosed && this.refresh(), RATE_LIMIT_WAIT_MS)
    } else {
      this.retryCount++
      this.refresh()
    }
  }

  private async refresh(): Promise<void> {
    try {
      await this.sdk.refresh()
      this.retryCount = 0
    } catch (error) {
      console.error(`Error refreshing connection: ${(error as Error).message}`)
    }
  }
}

/** One handler that fails doesn't keep the others from hearing. */
function attempt(act: () => void): void {
  try {
    act()
  } catch (error) {
    console.error('Error decoding message payload!', error)
  }
}
