import { joinInteractionKey } from '@/accounts/interactions/InteractionHistoryKey'
import { RC_NAMES_WITHOUT_NEW_BADGE } from '@/core/tables/games'

interface Channel {
  id: string
  name: string
}

/** The key under which a person's interactions remember that they have chosen the channel. */
export const getVisitedKey = ({ id }: Channel): string => joinInteractionKey('realityChannelVisited', id)

export const isNewChannel = (channel: Channel, hasSeen: (key: string) => boolean): boolean =>
  !RC_NAMES_WITHOUT_NEW_BADGE.includes(channel.name) && !hasSeen(getVisitedKey(channel))
