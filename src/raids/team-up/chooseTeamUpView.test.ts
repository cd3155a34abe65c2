import { expect, it } from 'vitest'
import { chooseTeamUpView } from './chooseTeamUpView'
import type { TeamUpStatus } from './status/TeamUpFragment'

const inLobby = (lobbyStatus: string, hostId = 'bruno') =>
  ({
    lobby: {
      lobbyStatus,
      members: ['ada', 'bruno'].map((userId) => ({
        userId,
        hostStatus: userId === hostId ? 'HOST' : 'NOT_HOST',
      })),
    },
  }) as unknown as Partial<TeamUpStatus>

it.each<[view: string, state: string, wantsToHost: boolean, status: Partial<TeamUpStatus>]>([
  ['start', 'opens it', false, {}],
  ['host', 'chooses a raid', true, {}],
  ['join', 'waits for a raid', false, { queueing: true }],
  ['join', 'waits for one, having come to host another', true, { queueing: true }],
  ['join', 'has an offer, having come to host another raid', true, inLobby('PENDING_JOINERS')],
  ['join', 'is in a lobby that is being formed', false, inLobby('PENDING')],
  ['host', 'waits for joiners', false, { queueing: true, ...inLobby('SEARCHING', 'ada') }],
  ['host', 'has joiners to accept', false, inLobby('PENDING_HOST', 'ada')],
  ['chat', 'hosts a raid that is on', true, inLobby('ACTIVE', 'ada')],
  ['chat', 'has joined a raid that is on', false, inLobby('ACTIVE')],
])('shows "%s" to somebody who %s', (view, _, wantsToHost, status) => {
  expect(chooseTeamUpView({ queueing: false, lobby: null, ...status }, 'ada', wantsToHost)).toBe(view)
})
