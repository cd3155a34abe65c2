import { expect, it } from 'vitest'
import { canAct, getCommentRights } from './commentRights'

const guest = { id: 'ada', isAttending: true, canModerate: false, isInGame: false }
const visitor = { ...guest, isAttending: false }
const moderator = { ...visitor, canModerate: true }

it.each([
  ['a guest on their own comment', guest, 'ada', 'canEdit canDelete'],
  ['a guest on other people’s comments', guest, 'bruno', 'canReport'],
  ['somebody who is no longer coming, on their own comment', visitor, 'ada', ''],
  ['a moderator who is not coming, on their own comment', moderator, 'ada', 'canDelete'],
  ['a moderator on other people’s comments', moderator, 'bruno', 'canDelete canReport'],
  ['a moderator on a comment whose author is gone', moderator, undefined, ''],
  ['a player in the game on their own comment', { ...guest, isInGame: true }, 'ada', ''],
  [
    'a moderator in the game on other people’s comments',
    { ...moderator, isInGame: true },
    'bruno',
    'canReport',
  ],
])('knows the rights of %s', (_, viewer, authorId, rights) => {
  const granted = Object.entries(getCommentRights(viewer, authorId)).filter(([, isGranted]) => isGranted)
  expect(granted.map(([right]) => right).join(' ')).toBe(rights)
  expect(canAct(viewer, authorId)).toBe(rights !== '')
})
