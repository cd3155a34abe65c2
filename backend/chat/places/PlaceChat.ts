import type { PoiChatType } from '../../../src/chat/places/PoiChatType'
import { createPeople } from '../../accounts/people'

/** The chat of a place or a raid. */
export interface PlaceChat {
  /** `ephemeral_chat.<game>.<kind>.<entity>`: clients read it. */
  id: string
  gameShortCode: string
  entityType: PoiChatType
  entityId: string
  /** The latest arrival is at the end. */
  memberIds: string[]
  /**
   * When the chat was last cleared, in milliseconds: this happens when somebody joins after it was empty for a while.
   * Null if it never was.
   */
  clearedAt: number | null
  /** When the last person left, in milliseconds. */
  emptiedAt: number
  /**
   * The players of a raid: nobody else may read its chat or write there. Missing for a place, where everybody can read,
   * and those who are there can write.
   */
  playerIds?: readonly string[]
}

/** Ada is left out, since she is usually the one looking at the place. */
const [, ...OTHER_PEOPLE] = createPeople().map(({ id }) => id)

/** The chat of something on the map, with this many people in it. */
export const createPlaceChat = (gameShortCode: string, entityId: string, size: number): PlaceChat => ({
  id: `ephemeral_chat.${gameShortCode}.poi.${entityId}`,
  gameShortCode,
  entityType: 'poi',
  entityId,
  memberIds: OTHER_PEOPLE.slice(0, size),
  clearedAt: null,
  emptiedAt: 0,
})
