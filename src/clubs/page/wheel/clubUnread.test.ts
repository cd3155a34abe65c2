import { expect, it } from 'vitest'
import { channelUnreadCount } from './channelUnreadCount'
import { clubShowsUnreadDot } from './clubShowsUnreadDot'

it.each([
  // The level, whether it is muted, and what each of these counts for: something unseen, two mentions, both.
  ['all', false, [1, 2, 3]],
  ['unset', false, [1, 2, 3]],
  ['mentions', false, [0, 2, 2]],
  ['none', false, [0, 0, 0]],
  ['all', true, [0, 2, 2]],
  ['mentions', true, [0, 2, 2]],
  ['none', true, [0, 2, 2]],
])('on the level "%s", muted: %s, a channel counts %j', (level, isMuted, counts) => {
  expect([
    channelUnreadCount(1, 0, isMuted, level),
    channelUnreadCount(0, 2, isMuted, level),
    channelUnreadCount(1, 2, isMuted, level),
  ]).toEqual(counts)
})

it.each([
  [false, false, false, false],
  [false, true, false, true],
  [false, false, true, true],
  [true, true, true, false],
])(
  'open: %s, new in a channel: %s, new meetups: %s, so the dot shows: %s',
  (isOpen, chat, meetups, shows) => {
    expect(clubShowsUnreadDot(isOpen, chat, meetups)).toBe(shows)
  },
)
