import { findObject } from '../../map/objects/findObjects'
import type { BackendData } from '../../subjects'
import type { Channel } from '../chat'
import type { PlaceChat } from './PlaceChat'
import { getPlaceChannelId, readPlaceChannelId } from './placeChannelId'

/** The records of map objects that can have a chat. */
const KINDS = ['mrlGym', 'generic', 'grhGatheringPoint']

export function findPlaceChat(
  { mapObjects }: BackendData,
  { gameShortCode, entityType, entityId }: Record<'gameShortCode' | 'entityType' | 'entityId', string>,
): PlaceChat | null {
  const object = entityType === 'poi' ? findObject(mapObjects, entityId) : null
  const chats = KINDS.map((kind) => Object(object?.[kind]).chat as PlaceChat | undefined)
  return chats.find((chat) => chat?.gameShortCode === gameShortCode) ?? null
}

/** As which the chat's messages are kept and sent. */
export const toChannel = (chat: PlaceChat): Channel => ({
  id: getPlaceChannelId(chat),
  name: '',
  photoId: null,
  memberIds: chat.memberIds,
  isGroup: true,
  isOpenToAll: true,
})

export function findPlaceChannel(data: BackendData, channelId: string): Channel | undefined {
  const entity = readPlaceChannelId(channelId)
  const chat = entity && findPlaceChat(data, entity)
  return chat ? toChannel(chat) : undefined
}
