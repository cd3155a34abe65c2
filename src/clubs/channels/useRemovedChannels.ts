import { useRelayEnvironment } from 'react-relay'
import { PushJsonAction } from '@/core/realtime/PushJsonAction'
import { usePush } from '@/core/realtime/usePush'
import { removeChannel } from './removeChannel'

/** Removes a channel from the club's page, and closes the channel's own page, as soon as somebody deletes it. */
export function useRemovedChannels(topicId: string): void {
  const environment = useRelayEnvironment()
  usePush(topicId, PushJsonAction.MODERATION_CLUB_CHANNEL_REMOVED, ({ clubId, channelId }) =>
    removeChannel(environment, clubId, channelId),
  )
}
