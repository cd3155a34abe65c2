import type { Channel } from '../chat'
import { createManyConversations } from './manyConversations'

const createConversation = (
  id: string,
  name: string,
  memberIds: string[],
  photoId: string | null = null,
): Channel => ({ id, name, memberIds, photoId, isGroup: memberIds.length > 2 })

/** The people in the conversation that has something of each kind. */
export const ODD_PEOPLE = ['greta', 'ada', 'bruno', 'yara', 'dev-nair', 'felix-schmidt']

/** The one with the latest message comes first. */
export const createConversations = (): Channel[] => [
  createConversation('ada-bruno', '', ['ada', 'bruno']),
  createConversation('odds-and-ends', 'Odds and ends', ODD_PEOPLE, 'places/umbrella'),
  createConversation('long-march', 'Long march', ['ada', 'bruno', 'greta'], 'places/walk'),
  createConversation('after-work', 'After work', ['ada', 'bruno', 'farid']),
  createConversation('lunch-break', 'Lunch break', ['ada', 'cleo', 'farid'], 'places/lunch'),
  createConversation('sunday-walkers', 'Sunday walkers', ['ada', 'bruno', 'greta'], 'places/mill'),
  createConversation('lake-crew', 'Lake crew', ['ada', 'cleo', 'farid'], 'places/lake'),
  ...createManyConversations(),
]
