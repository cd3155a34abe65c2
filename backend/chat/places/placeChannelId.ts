import type { PlaceChat } from './PlaceChat'

const PREFIX = 'messages-of-'

/** The messages have an id of their own, as in a real backend. */
export const getPlaceChannelId = ({ id }: Pick<PlaceChat, 'id'>): string => PREFIX + id

/** Finds out which chat the messages belong to. */
export function readPlaceChannelId(channelId: string) {
  const [, gameShortCode, entityType, entityId] =
    /^messages-of-ephemeral_chat\.(\w+)\.(\w+)\.(.+)$/.exec(channelId) ?? []
  return gameShortCode && entityType && entityId ? { gameShortCode, entityType, entityId } : null
}
