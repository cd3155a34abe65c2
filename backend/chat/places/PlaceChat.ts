import type { PoiChatType } from '../../../src/chat/places/PoiChatType'
import { createPeople } from '../../accounts/people'

/** The chat of a place or a raid. */
export interface PlaceChat {
  /** `ephemeral_chat.<game>.<kind>.<entity>`: clients read it. */
  id: string
  gameShortCode: string
  entityType: PoiChatType
  entityId: string
  /** Whoever came last is at the end. */
  memberIds: string[]
  /** Milliseconds. It begins anew when somebody comes after it was empty for a while. Null while its whole past counts. */
  clearedAt: number | null
  /** When the last one has gone, in milliseconds. */
  emptiedAt: number
  /**
   * Those who play a raid together: nobody else may read its chat or write there. Missing for a place, where everybody
   * reads, and those write who are there.
   */
  playerIds?: readonly string[]
}

/** Ada is left out, since she is usually the one who looks at the place. */
const [, ...OTHER_PEOPLE] = createPeople().map(({ id }) => id)

/** The chat of something on the map, with so many people in it. */
export const createPlaceChat = (gameShortCode: string, entityId: string, size: number): PlaceChat => ({
  id: `ephemeral_chat.${gameShortCode}.poi.${entityId}`,
  gameShortCode,
  entityType: 'poi',
  entityId,
  memberIds: OTHER_PEOPLE.slice(0, size),
  clearedAt: null,
  emptiedAt: 0,
})
