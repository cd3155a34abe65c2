// @vitest-environment node
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { findUser } from '../../accounts/accounts'
import { createBackend } from '../../createBackend'
import { tryMutation } from '../../graphql/sendMutation'
import { placeRaidWithin } from '../../map/objects/placeRaidWithin'
import { letTrainersPlay } from './letTrainersPlay'
import { findLobbyOf, joinQueue, leaveTeamUp, startHosting } from './matchmaker'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const HERE = { lat: 51.4769, lng: 0.001 }

function open() {
  const backend = createBackend()
  const { data } = backend
  placeRaidWithin(data.mapObjects, { sw: HERE, ne: HERE })
  const [gymId = ''] = data.mapObjects.placed.keys()
  letTrainersPlay(backend)
  /** Waits until Ada's raid is on, while she accepts every offer. Returns how many seconds that takes. */
  const play = async (begin: () => void) => {
    leaveTeamUp(data, 'ada')
    begin()
    for (let seconds = 1; ; seconds++) {
      await vi.advanceTimersByTimeAsync(1000)
      const { id: lobbyId = '', status } = findLobbyOf(data, 'ada') ?? {}
      if (status === 'ACTIVE') return seconds
      await tryMutation(backend, 'ada', 'joinRaidLobby', { lobbyId })
    }
  }
  return {
    data,
    host: () => play(() => startHosting(data, 'ada', gymId)),
    join: () => play(() => joinQueue(data, 'ada', HERE)),
  }
}

it('people who host or join soon play, and later also meet trainers who decline or are silent', async () => {
  const { host, join } = open()
  for (const begin of [host, join]) expect(await begin()).toBeLessThan(20)
  // The first host declines, and another one comes.
  expect(await join()).toBeLessThan(30)
  // One of the joiners lets a minute pass.
  expect(await host()).toBeGreaterThan(60)
  expect(await join()).toBeLessThan(20)
})

it('the trainers join the chat and say something once', async () => {
  const { data, host } = open()
  await host()
  const { chat } = findLobbyOf(data, 'ada')!
  await vi.advanceTimersByTimeAsync(10 * 60_000)
  expect(chat.memberIds).toHaveLength(3)
  const said = data.messages
    .get(`messages-of-${chat.id}`)
    .flatMap(({ metadata }) => metadata.cannedTextKey ?? [])
  expect(said).toEqual(['hello', 'ready', 'lets-go'])
})

it('the trainers give people time to find each other, and leave when they are alone', async () => {
  const { data, host } = open()
  const [gymId = ''] = data.mapObjects.placed.keys()
  const listPlayers = () => findLobbyOf(data, 'bruno')!.members.map(({ personId }) => personId)
  for (const id of ['bruno', 'greta'])
    data.realtime.open(findUser(data.accounts, id)!, { send() {}, close() {} })
  startHosting(data, 'bruno', gymId)
  await vi.advanceTimersByTimeAsync(25_000)
  expect(listPlayers()).toEqual(['bruno'])
  joinQueue(data, 'greta', HERE)
  await vi.advanceTimersByTimeAsync(50_000)
  expect(listPlayers()).toEqual(['bruno', 'greta'])

  for (const id of ['bruno', 'greta']) leaveTeamUp(data, id)
  await host()
  leaveTeamUp(data, 'ada')
  await vi.advanceTimersByTimeAsync(1000)
  expect(data.teamUp).toEqual({ seekers: [], lobbies: [] })
})
