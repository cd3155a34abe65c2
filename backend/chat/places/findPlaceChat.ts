import { findObject } from '../../map/objects/findObjects'
import type { Context } from '../../subject'
import type { BackendData } from '../../subjects'
import type { Channel } from '../chat'
import type { PlaceChat } from './PlaceChat'
import { getPlaceChannelId, readPlaceChannelId } from './placeChannelId'

/** The records of map objects that can have a chat. */
const KINDS = ['mrlGym', 'generic', 'grhGatheringPoint']

type Entity = Record<'gameShortCode' | 'entityType' | 'entityId', string>

export function findPlaceChat(
  { mapObjects, teamUp }: BackendData,
  { gameShortCode, entityType, entityId }: Entity,
) {
  const object = entityType === 'poi' ? findObject(mapObjects, entityId) : null
  const lobby = entityType === 'raidlobby' ? teamUp.lobbies.find(({ id }) => id === entityId) : null
  const chats = [lobby?.chat, ...KINDS.map((kind) => Object(object?.[kind]).chat as PlaceChat | undefined)]
  return chats.find((chat) => chat?.gameShortCode === gameShortCode) ?? null
}

/** Null if there is no chat, or if the caller may not read it. */
export function findOpenPlaceChat({ data, caller }: Context, entity: Entity): PlaceChat | null {
  const chat = findPlaceChat(data, entity)
  const isOpen = !chat?.playerIds || (caller && chat.playerIds.includes(caller.id))
  return isOpen ? chat : null
}

/** The channel under which the chat's messages are stored and sent. */
export const toChannel = (chat: PlaceChat): Channel => ({
  id: getPlaceChannelId(chat),
  name: '',
  photoId: null,
  memberIds: [...(chat.playerIds ?? chat.memberIds)],
  isGroup: true,
  isOpenToAll: !chat.playerIds,
  isRaid: Boolean(chat.playerIds),
})

export function findPlaceChannel(data: BackendData, channelId: string): Channel | undefined {
  const entity = readPlaceChannelId(channelId)
  const chat = entity && findPlaceChat(data, entity)
  return chat ? toChannel(chat) : undefined
}
