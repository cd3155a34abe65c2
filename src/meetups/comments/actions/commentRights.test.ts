import { expect, it } from 'vitest'
import { canAct, getCommentRights } from './commentRights'

const guest = { id: 'ada', isAttending: true, canModerate: false, isInGame: false }
const visitor = { ...guest, isAttending: false }
const moderator = { ...visitor, canModerate: true }

it.each([
  ['a guest, of their own', guest, 'ada', 'canEdit canDelete'],
  ['a guest, of others', guest, 'bruno', 'canReport'],
  ['who does not come any more, of their own', visitor, 'ada', ''],
  ['a moderator who does not come, of their own', moderator, 'ada', 'canDelete'],
  ['a moderator, of others', moderator, 'bruno', 'canDelete canReport'],
  ['a moderator, of somebody who is gone', moderator, undefined, ''],
  ['a player in the game, of their own', { ...guest, isInGame: true }, 'ada', ''],
  ['a moderator in the game, of others', { ...moderator, isInGame: true }, 'bruno', 'canReport'],
])('%s', (_, viewer, authorId, rights) => {
  const granted = Object.entries(getCommentRights(viewer, authorId)).filter(([, isGranted]) => isGranted)
  expect(granted.map(([right]) => right).join(' ')).toBe(rights)
  expect(canAct(viewer, authorId)).toBe(rights !== '')
})
