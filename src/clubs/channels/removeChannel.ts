import { commitLocalUpdate, type Environment } from 'relay-runtime'
import { deleteEdge } from '@/core/graphql/connectionNodes'
import { TextChannelStore } from '@/core/storage/TextChannelStore'
import { changeClubChannels } from './changeClubChannels'
import { getClubChannelsId } from './getClubChannelsId'

/** Removes a deleted channel from all lists, and tells its page, if it is open. */
export function removeChannel(environment: Environment, clubId: string, channelId: string): void {
  TextChannelStore.remove(channelId)
  deleteEdge(environment, getClubChannelsId(clubId), channelId)
  commitLocalUpdate(environment, (store) => {
    store.getRoot().setValue(null, 'channel', { id: channelId })
    changeClubChannels(store, clubId, (channels) =>
      channels.filter((channel) => channel.getDataID() !== channelId),
    )
  })
}
