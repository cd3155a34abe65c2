import { type PropsWithChildren, useEffect, useMemo, useState } from 'react'
import { AppConfig } from '../config/AppConfig'
import { nextNetworkRecovery } from '../http/networkRecoveries'
import { loadWithRetry } from '../loading/loadWithRetry'
import { type PushGateway, PushGatewayContext } from './PushGatewayContext'

/** Without this code, the app would receive nothing until its next start, so this never gives up. */
const loadClient = async (): Promise<typeof import('./PushGatewayClient')> => {
  try {
    return await loadWithRetry(() => import('./PushGatewayClient'))
  } catch {
    await nextNetworkRecovery()
    return loadClient()
  }
}

interface Props extends PropsWithChildren {
  /** Only the token of the first render is used. */
  pushGatewayAuthKey: string
  pushGatewayDefaultNamespace: string
  pushGatewayChatv2Namespace: string
  myTopicId: string | null
}

/** Keeps one connection to the push gateway for everything below, and closes it on unmounting. */
export function PushGatewayProvider({
  pushGatewayAuthKey,
  pushGatewayDefaultNamespace,
  pushGatewayChatv2Namespace,
  myTopicId,
  children,
}: Props) {
  const [isConnectionEstablished, setIsConnectionEstablished] = useState(false)
  // Its code loads after the first screen's. Calls made before that are carried out afterwards, in the same order.
  const [client] = useState(async () => {
    if (!pushGatewayAuthKey) console.error('PushGateway SDK: Insufficient Params, token is required!')
    const url = `${AppConfig.get('QUILLMAR_APP_PUSH_GATEWAY_URL')}?pg-token=${pushGatewayAuthKey}`
    const { PushGatewayClient } = await loadClient()
    return new PushGatewayClient(url, () => setIsConnectionEstablished(true))
  })

  useEffect(() => {
    const startedAt = Date.now()
    client.then((client) => client.initialize(startedAt))
    return () => void client.then((client) => client.destroy())
  }, [client])

  const operations = useMemo(
    (): Omit<PushGateway, 'isConnectionEstablished' | 'pushGatewayChatv2Namespace' | 'myTopicId'> => ({
      subscribeToTopics: async (topicIds, namespace = pushGatewayDefaultNamespace) =>
        (await client).subscribeToTopics(namespace, topicIds),
      unsubscribeFromTopics: (topicIds, namespace) =>
        void client.then((client) => client.unsubscribeFromTopics(namespace, topicIds)),
      hasPushedSince: async (time, topicId, action) =>
        (await client).hasPushedSince(time, pushGatewayDefaultNamespace, topicId, action),
      registerHandler: (topicId, payloadType, handler, namespace = pushGatewayDefaultNamespace) =>
        void client.then((client) => client.registerHandler(namespace, topicId, payloadType, handler)),
      unregisterHandler: (topicId, handler, namespace = pushGatewayDefaultNamespace, unsubscribeWhenUnused) =>
        void client.then((client) =>
          client.unregisterHandler(namespace, topicId, handler, unsubscribeWhenUnused),
        ),
    }),
    [client, pushGatewayDefaultNamespace],
  )
  const gateway = useMemo(
    () => ({ ...operations, isConnectionEstablished, pushGatewayChatv2Namespace, myTopicId }),
    [operations, isConnectionEstablished, pushGatewayChatv2Namespace, myTopicId],
  )
  return <PushGatewayContext value={gateway}>{children}</PushGatewayContext>
}
