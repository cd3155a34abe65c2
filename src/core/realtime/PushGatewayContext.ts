import { createContext, useContext, useEffect, useEffectEvent } from 'react'
import type { PushPayloadType } from './decodePushPayload'
import type { PushHandler } from './PushGatewayClient'

export interface PushGateway {
  /** A connection has been there. It stays true while there is none: whatever is registered goes on with the next. */
  isConnectionEstablished: boolean
  /** The namespace of chat messages and signals. All else is in the default one. */
  pushGatewayChatv2Namespace: string
  /** Resolves once the gateway has confirmed it, or has failed to. */
  subscribeToTopics(topicIds: readonly string[], namespace: string): Promise<void>
  unsubscribeFromTopics(topicIds: readonly string[], namespace: string): void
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
  subscribeToTopics: async () => {},
  unsubscribeFromTopics: () => {},
  registerHandler: () => {},
  unregisterHandler: () => {},
})

export const usePushGateway = (): PushGateway => useContext(PushGatewayContext)

/** Hears every payload of a topic for as long as the component is mounted. Without a topic it hears nothing. */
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
