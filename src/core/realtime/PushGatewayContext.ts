import { createContext, useContext, useEffect, useEffectEvent } from 'react'
import type { PushPayloadType } from './decodePushPayload'
import type { PushHandler } from './PushGatewayClient'
import type { PushJsonAction } from './PushJsonAction'

export interface PushGateway {
  /** True from the first connection on, even after it is lost: handlers then carry on with the next connection. */
  isConnectionEstablished: boolean
  /** The namespace of chat messages and signals. Everything else is in the default one. */
  pushGatewayChatv2Namespace: string
  /** The topic of pushes that concern only the signed-in person. */
  myTopicId: string | null
  /**
   * For many topics at once. A handler subscribes to its own topic. Resolves once the gateway has confirmed the topics,
   * or has failed to.
   */
  subscribeToTopics(topicIds: readonly string[], namespace?: string): Promise<void>
  unsubscribeFromTopics(topicIds: readonly string[], namespace: string): void
  /** Whether this was pushed on the topic since a moment of `performance.now()`. */
  hasPushedSince(time: number, topicId: string, action: PushJsonAction): Promise<boolean>
  registerHandler<Type extends PushPayloadType>(
    topicId: string,
    payloadType: Type,
    handler: PushHandler<Type>,
    namespace?: string,
  ): void
  unregisterHandler<Type extends PushPayloadType>(
    topicId: string,
    handler: PushHandler<Type>,
    namespace?: string,
    unsubscribeWhenUnused?: boolean,
  ): void
}

export const PushGatewayContext = createContext<PushGateway>({
  isConnectionEstablished: false,
  pushGatewayChatv2Namespace: '',
  myTopicId: null,
  subscribeToTopics: async () => {},
  unsubscribeFromTopics: () => {},
  hasPushedSince: async () => false,
  registerHandler: () => {},
  unregisterHandler: () => {},
})

export const usePushGateway = (): PushGateway => useContext(PushGatewayContext)

export const useMyTopicId = (): string | null => usePushGateway().myTopicId

/**
 * Receives every payload of one type on a topic for as long as the component is mounted. Without a topic, it receives
 * nothing. For the app's own actions, use `usePush`.
 */
export function usePushHandler<Type extends PushPayloadType>(
  topicId: string | null | undefined,
  payloadType: Type,
  onPayload: PushHandler<Type>,
  namespace?: string,
): void {
  const { registerHandler, unregisterHandler } = usePushGateway()
  const handle = useEffectEvent(onPayload)
  useEffect(() => {
    if (!topicId) return
    const handler: PushHandler<Type> = (payload) => handle(payload)
    registerHandler(topicId, payloadType, handler, namespace)
    return () => unregisterHandler(topicId, handler, namespace)
  }, [topicId, payloadType, namespace, registerHandler, unregisterHandler])
}
