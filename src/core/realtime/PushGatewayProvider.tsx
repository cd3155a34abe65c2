import { type PropsWithChildren, useEffect, useMemo, useState } from 'react'
import { AppConfig } from '../config/AppConfig'
import { PushGatewayClient } from './PushGatewayClient'
import { type PushGateway, PushGatewayContext } from './PushGatewayContext'

interface Props extends PropsWithChildren {
  /** Only the token of the first render is used. */
  pushGatewayAuthKey: string
  pushGatewayDefaultNamespace: string
  pushGatewayChatv2Namespace: string
  myTopicId: string | null
}

/** Keeps one connection to the push gateway for everything below, and ends it when it goes. */
export function PushGatewayProvider({
  pushGatewayAuthKey,
  pushGatewayDefaultNamespace,
  pushGatewayChatv2Namespace,
  myTopicId,
  children,
}: Props) {
  const [isConnectionEstablished, setIsConnectionEstablished] = useState(false)
  const [client] = useState(() => {
    if (!pushGatewayAuthKey) console.error('PushGateway SDK: Insufficient Params, token is required!')
    const url = `${AppConfig.get('QUILLMAR_APP_PUSH_GATEWAY_URL')}?pg-token=${pushGatewayAuthKey}`
    return new PushGatewayClient(url, () => setIsConnectionEstablished(true))
  })

  useEffect(() => {
    client.initialize()
    return () => client.destroy()
  }, [client])

  const operations = useMemo(
    (): Omit<PushGateway, 'isConnectionEstablished' | 'pushGatewayChatv2Namespace' | 'myTopicId'> => ({
      subscribeToTopics: (topicIds, namespace = pushGatewayDefaultNamespace) =>
        client.subscribeToTopics(namespace, topicIds),
      unsubscribeFromTopics: (topicIds, namespace) => client.unsubscribeFromTopics(namespace, topicIds),
      registerHandler: (topicId, payloadType, handler, namespace = pushGatewayDefaultNamespace) =>
        client.registerHandler(namespace, topicId, payloadType, handler),
      unregisterHandler: (topicId, handler, namespace = pushGatewayDefaultNamespace, unsubscribeWhenUnused) =>
        client.unregisterHandler(namespace, topicId, handler, unsubscribeWhenUnused),
    }),
    [client, pushGatewayDefaultNamespace],
  )
  const gateway = useMemo(
    () => ({ ...operations, isConnectionEstablished, pushGatewayChatv2Namespace, myTopicId }),
    [operations, isConnectionEstablished, pushGatewayChatv2Namespace, myTopicId],
  )
  return <PushGatewayContext value={gateway}>{children}</PushGatewayContext>
}
