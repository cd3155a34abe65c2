import { useRelayEnvironment } from 'react-relay'
import { commitLocalUpdate } from 'relay-runtime'
import { deleteEdge } from '@/core/graphql/connectionNodes'
import { PushJsonAction } from '@/core/realtime/PushJsonAction'
import { usePush } from '@/core/realtime/usePush'
import { TextChannelStore } from '@/core/storage/TextChannelStore'
import { getClubChannelsId } from './getClubChannelsId'
import { markChannelRemoved } from './markChannelRemoved'

/** Takes a channel out of the club's page, and closes its own, as soon as somebody has deleted it. */
export function useRemovedChannels(topicId: string): void {
  const environment = useRelayEnvironment()
  usePush(topicId, PushJsonAction.MODERATION_CLUB_CHANNEL_REMOVED, ({ clubId, channelId }) => {
    TextChannelStore.remove(channelId)
    deleteEdge(environment, getClubChannelsId(clubId), channelId)
    commitLocalUpdate(environment, (store) => void markChannelRemoved(store, channelId))
  })
}
