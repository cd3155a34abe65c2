import type { PlaceChat } from './PlaceChat'

const PREFIX = 'messages-of-'

/** The messages have an id of their own, as they do for the real backend. */
export const getPlaceChannelId = ({ id }: Pick<PlaceChat, 'id'>): string => PREFIX + id

/** Says to which chat the messages belong. */
export function readPlaceChannelId(channelId: string) {
  const [, gameShortCode, entityType, entityId] =
    /^messages-of-ephemeral_chat\.(\w+)\.(\w+)\.(.+)$/.exec(channelId) ?? []
  return gameShortCode && entityType && entityId ? { gameShortCode, entityType, entityId } : null
}
