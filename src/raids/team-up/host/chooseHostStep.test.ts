import { expect, it } from 'vitest'
import { chooseHostStep } from './chooseHostStep'

const GYM = { id: 'gym', mrlGym: {} }

it.each([
  [true, undefined, 'wait for joiners'],
  [true, { lobbyStatus: 'PENDING_HOST', mapObject: GYM }, 'wait for joiners'],
  [false, { lobbyStatus: 'SEARCHING', mapObject: GYM }, 'wait for joiners'],
  [false, { lobbyStatus: 'PENDING_JOINERS', mapObject: GYM }, 'wait for joiners'],
  [false, { lobbyStatus: 'PENDING_HOST', mapObject: GYM }, 'accept them'],
  [false, { lobbyStatus: 'PENDING_HOST', mapObject: { id: 'gone', mrlGym: null } }, 'choose a raid'],
  [false, { lobbyStatus: 'PENDING', mapObject: GYM }, 'choose a raid'],
  [false, undefined, 'choose a raid'],
])('somebody who queues (%s) in a lobby %o has to "%s"', (queueing, lobby, step) => {
  expect(chooseHostStep({ queueing, lobby } as never)).toBe(step)
})
