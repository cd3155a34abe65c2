import { logError } from '../reporting/logError'
import {
  type DecodedPush,
  decodePushPayload,
  type PushPayloads,
  type PushPayloadType,
} from './decodePushPayload'
import type { DownstreamActionMessages } from './frames'
import { getTopicKey, PushGatewaySdk, type Topic } from './PushGatewaySdk'

export type PushHandler<Type extends PushPayloadType> = (payload: PushPayloads[Type]) => void

// biome-ignore lint/suspicious/noExplicitAny: the payload type that stands beside it says what it takes
type AnyHandler = (payload: any) => void

/** Keeps the handlers of each topic, and gives them the pushes that come from the gateway. */
export class PushGatewayClient {
  private readonly sdk: PushGatewaySdk
  private readonly handlers = new Map<string, Map<AnyHandler, PushPayloadType>>()
  /** When each of the app's own actions was pushed last on a topic, by `performance.now()`. */
  private readonly lastPushes = new Map<string, number>()

  constructor(url: string, onConnected: () => void) {
    this.sdk = new PushGatewaySdk({
      url,
      onConnected,
      onMessage: (messages) => this.receive(messages),
      onMissed: (topics, isDown) => {
        for (const topic of topics) {
          // Some networks only let ordinary requests through. In an open chat, somebody may be waiting for an answer.
          if (isDown && !this.isOpenChat(topic)) continue
          this.dispatch({ ...topic, payloadType: 'MISSED_PUSHES', payload: undefined })
        }
      },
    })
  }

  /** `startedAt` is when somebody started waiting for pushes, in milliseconds since 1970. */
  initialize(startedAt?: number): void {
    this.sdk.initialize(startedAt)
  }

  destroy(): void {
    this.sdk.destroy()
  }

  /** Never rejects: topics that the gateway does not confirm now are subscribed again with the next connection. */
  async subscribeToTopics(namespace: string, topicIds: readonly string[]): Promise<void> {
    await this.sdk
      .subscribe(namespace, topicIds)
      .catch(() => console.error(`Failed to subscribe to topics: ${topicIds.join()}`))
  }

  /** Topics that still have handlers stay subscribed. */
  unsubscribeFromTopics(namespace: string, topicIds: readonly string[]): void {
    const isUnused = (topicId: string) => !this.handlers.has(getTopicKey(namespace, topicId))
    this.sdk.unsubscribe(namespace, topicIds.filter(isUnused))
  }

  hasPushedSince(time: number, namespace: string, topicId: string, action: string): boolean {
    return (this.lastPushes.get(getTopicKey(namespace, topicId) + action) ?? -Infinity) >= time
  }

  /** A handler receives each payload of its topic and type once, however often it is registered. */
  registerHandler<Type extends PushPayloadType>(
    namespace: string,
    topicId: string,
    payloadType: Type,
    handler: PushHandler<Type>,
  ): void {
    const key = getTopicKey(namespace, topicId)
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
    const key = getTopicKey(namespace, topicId)
    const handlers = this.handlers.get(key)
    if (!handlers?.delete(handler) || handlers.size) return
    this.handlers.delete(key)
    if (unsubscribeWhenUnused) this.sdk.unsubscribe(namespace, [topicId])
  }

  /** Only the first action of a frame counts. */
  private receive({ messages: [action] = [] }: DownstreamActionMessages): void {
    try {
      const push = action && decodePushPayload(action.method ?? 0, action.payload ?? new Uint8Array())
      if (!push) return
      const { action: name } = Object(push.payload)
      this.lastPushes.set(getTopicKey(push.namespace, push.topicId) + name, performance.now())
      this.dispatch(push)
    } catch (error) {
      console.error('Error decoding message payload!', error)
    }
  }

  private isOpenChat({ namespace, topicId }: Topic): boolean {
    const types = this.handlers.get(getTopicKey(namespace, topicId))?.values() ?? []
    return [...types].includes('CHAT_MESSAGE')
  }

  private dispatch({ namespace, topicId, payloadType, payload }: DecodedPush): void {
    // A copy, since a handler may register others.
    for (const [handler, type] of [...(this.handlers.get(getTopicKey(namespace, topicId)) ?? [])]) {
      if (type !== payloadType) continue
      try {
        handler(payload)
      } catch (error) {
        logError('handlePayload', 'dispatch', 'PushGatewayClient', error)
      }
    }
  }
}
