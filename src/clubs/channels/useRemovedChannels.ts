import { useRelayEnvironment } from 'react-relay'
import { PushJsonAction } from '@/core/realtime/PushJsonAction'
import { usePush } from '@/core/realtime/usePush'
import { removeChannel } from './removeChannel'

/** Takes a channel out of the club's page, and closes its own, as soon as somebody has deleted it. */
export function useRemovedChannels(topicId: string): void {
  const environment = useRelayEnvironment()
  usePush(topicId, PushJsonAction.MODERATION_CLUB_CHANNEL_REMOVED, ({ clubId, channelId }) =>
    removeChannel(environment, clubId, channelId),
  )
}
