import { useEffect } from 'react'
import { useActivityV2 } from '@/activity/unseen/ActivityV2Context'
import { usePushGateway } from '@/core/realtime/PushGatewayContext'
import { useStableValue } from '@/core/state/useStableValue'
import { getBackendNow } from '@/core/time/getBackendNow'

interface Props {
  quillmarChannelsWithTopics: readonly { quillmarChannelId: string; chatv2TopicId: string }[]
}

/** Listens for new messages in the channels, so that unseen ones can be marked. */
export function ClubChannelActivityListener({ quillmarChannelsWithTopics }: Props) {
  const channels = useStableValue(quillmarChannelsWithTopics)
  const activity = useActivityV2()
  const { pushGatewayChatv2Namespace, subscribeToTopics, registerHandler, unregisterHandler } =
    usePushGateway()

  useEffect(() => {
    // Subscribes in one request. The handlers would send one for each topic.
    void subscribeToTopics(
      channels.map(({ chatv2TopicId }) => chatv2TopicId),
      pushGatewayChatv2Namespace,
    )
    const handlers = channels.map(({ quillmarChannelId, chatv2TopicId }) => {
      const hear = () => {
        if (activity.entityIsVisiblyActive(quillmarChannelId)) return
        activity.updateEntityNewestEvent(quillmarChannelId, getBackendNow())
      }
      registerHandler(chatv2TopicId, 'CHAT_SIGNAL', hear, pushGatewayChatv2Namespace)
      return () => unregisterHandler(chatv2TopicId, hear, pushGatewayChatv2Namespace)
    })
    return () => {
      for (const unregister of handlers) unregister()
    }
  }, [channels, activity, pushGatewayChatv2Namespace, subscribeToTopics, registerHandler, unregisterHandler])
  return null
}
