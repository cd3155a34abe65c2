// @vitest-environment node
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { getPlaceChannelId } from '../../chat/places/placeChannelId'
import { createBackend } from '../../createBackend'
import { tryMutation } from '../../graphql/sendMutation'
import { sendOperation } from '../../graphql/sendOperation'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const [MILL, LAKE] = ['mrl-gym-12800-8516-0', 'mrl-gym-12800-8516-1'] as const

/** In milliseconds. */
const MINUTE = 60_000

/** Raids at two gyms, and people nearby, each with their own app. */
function open() {
  const backend = createBackend()
  const endTime = new Date(Date.now() + 45 * MINUTE).toISOString()
  for (const gym of [MILL, LAKE])
    backend.control.changeMapObject(gym, { mrlGym: { raid: { bossName: 'Fennoc', rating: 5, endTime } } })

  const findLobby = (as: string) =>
    backend.data.teamUp.lobbies.find(({ members }) => members.some(({ personId }) => personId === as))
  const ask = async (as: string, query: string) =>
    (await sendOperation(backend, query, {}, { as })).data ?? 'refused'
  /** What a person's app knows, such as "PENDING_JOINERS: ADA, bruno+". The host is in capitals, and a plus has accepted. */
  const look = async (as: string) => {
    const { me } = await ask(
      as,
      '{ me { mrlRaidLobbyStatus { queueing lobby { lobbyStatus members { userId hostStatus accepted } } } } }',
    )
    const { queueing, lobby } = me.mrlRaidLobbyStatus
    if (!lobby) return queueing ? 'in the queue' : 'nowhere'
    const names = lobby.members.map(({ userId, hostStatus, accepted }: Record<string, string>) => {
      const name = hostStatus === 'HOST' ? userId?.toUpperCase() : userId
      return accepted ? `${name}+` : name
    })
    return `${lobby.lobbyStatus}: ${names.join(', ')}`
  }
  return {
    backend,
    findLobby,
    look,
    host: (as: string, mapObjectId: string = MILL) =>
      tryMutation(backend, as, 'startHostingRaid', { mapObjectId }),
    queue: (as: string) =>
      tryMutation(backend, as, 'joinRaidQueue', { location: { lat: 51.4769, lng: 0.001 } }),
    accept: (as: string, lobbyId = findLobby(as)?.id ?? '') =>
      tryMutation(backend, as, 'joinRaidLobby', { lobbyId }),
    decline: (as: string) => ask(as, 'mutation { leaveRaidLobby { me { id } } }'),
    leave: (as: string) => ask(as, 'mutation { leaveRaidQueue { me { id } } }'),
    wait: (ms: number) => vi.advanceTimersByTimeAsync(ms),
  }
}

it('people find each other for a raid, and repeating a request changes nothing', async () => {
  const { look, host, queue, accept } = open()
  const steps: [() => Promise<unknown>, status: string][] = [
    [() => host('ada'), 'SEARCHING: ADA'],
    [() => queue('bruno'), 'PENDING_JOINERS: ADA, bruno'],
    [() => queue('greta'), 'PENDING_JOINERS: ADA, bruno, greta'],
    [() => accept('greta'), 'PENDING_JOINERS: ADA, bruno, greta+'],
    [() => accept('bruno'), 'PENDING_HOST: ADA, bruno+, greta+'],
    [() => accept('ada'), 'ACTIVE: ADA+, bruno+, greta+'],
  ]
  const done: (() => Promise<unknown>)[] = []
  for (const [step, status] of steps) {
    done.push(step)
    // Requests can also arrive late.
    for (const again of done) await again()
    for (const id of ['ada', 'bruno'])
      if (status.toLowerCase().includes(id)) expect(await look(id)).toBe(status)
  }
})

it('nobody is in two raids, or waits for one while in another', async () => {
  const { look, host, queue, decline, leave } = open()
  await queue('bruno')
  expect(await host('bruno')).toBe('refused')
  await host('ada')
  expect([await queue('ada'), await host('ada', LAKE)]).toEqual(['refused', 'refused'])
  expect([await queue('bruno'), await host('bruno', LAKE)]).toEqual(['refused', 'refused'])
  expect(await look('ada')).toBe('PENDING_JOINERS: ADA, bruno')
  await leave('bruno')
  expect([await look('ada'), await look('bruno')]).toEqual(['SEARCHING: ADA', 'nowhere'])
  await decline('ada')
  expect(await look('ada')).toBe('nowhere')
})

it('whatever they do, people are in one place at a time, and never together with somebody they have blocked', async () => {
  const { backend, host, queue, accept, decline, leave, look, wait } = open()
  const people = ['ada', 'bruno', 'greta', 'lena', 'mila', 'theo', 'yara', 'wanda']
  backend.control.changePerson('greta', { blockedIds: ['ada', 'theo'] })
  const seen = new Set<string>()
  let seed = 1
  const pick = <Choice>(choices: readonly Choice[]): Choice => {
    seed = (seed * 48_271) % 2_147_483_647
    return choices[seed % choices.length]!
  }
  const actions = [
    host,
    (id: string) => host(id, LAKE),
    queue,
    queue,
    accept,
    accept,
    accept,
    decline,
    leave,
    look,
  ]
  for (let step = 0; step < 500; step++) {
    await pick(actions)(pick(people))
    await wait(pick([0, 1000, 10_000]))
    const { seekers, lobbies } = backend.data.teamUp
    const ids = [...seekers, ...lobbies.flatMap(({ members }) => members)].map(({ personId }) => personId)
    expect(ids.toSorted()).toEqual([...new Set(ids)].toSorted())
    for (const { status, members } of lobbies) {
      seen.add(status)
      const group = members.map(({ personId }) => personId)
      expect(group.includes('greta') && (group.includes('ada') || group.includes('theo'))).toBe(false)
      expect(status === 'ACTIVE' || members[0]!.isHost).toBe(true)
      if (status === 'ACTIVE') expect(members.every(({ hasAccepted }) => hasAccepted)).toBe(true)
    }
  }
  expect(seen.size).toBe(4)
})

it('an offer waits a minute for an answer, and comes again when the app asks', async () => {
  const { look, host, queue, accept, wait } = open()
  await host('ada')
  await queue('bruno')
  await wait(MINUTE - 1)
  expect(await look('ada')).toBe('PENDING_JOINERS: ADA, bruno')
  await wait(1)
  expect(await look('ada')).toBe('SEARCHING: ADA')
  expect(await accept('bruno', 'the former one')).toBe('refused')
  expect(await look('bruno')).toBe('PENDING_JOINERS: ADA, bruno')

  await queue('greta')
  await accept('greta')
  await wait(MINUTE)
  expect(await look('ada')).toBe('PENDING_HOST: ADA, greta+')
  expect(await look('bruno')).toBe('in the queue')
})

it.each<[string, (raid: ReturnType<typeof open>) => Promise<unknown>]>([
  ['says nothing for a minute', ({ wait }) => wait(MINUTE)],
  ['declines', ({ decline }) => decline('ada')],
  ['is banned', async ({ backend }) => backend.control.changePerson('ada', { ban: { reasons: ['SPAM'] } })],
])('when the host %s, the joiners get the next one', async (_, end) => {
  const raid = open()
  const { backend, look, host, queue, accept, findLobby } = raid
  await host('ada')
  for (const id of ['bruno', 'greta']) await queue(id)
  for (const id of ['bruno', 'greta']) await accept(id)
  await end(raid)
  expect(findLobby('ada')).toBeUndefined()
  expect(await look('bruno')).toBe('in the queue')
  await host('mila', LAKE)
  expect(await look('bruno')).toBe('PENDING_JOINERS: MILA, bruno, greta')
  expect(backend.data.teamUp.lobbies).toHaveLength(1)
})

it('somebody who declines is offered only other raids, and declining again changes nothing', async () => {
  const { look, host, queue, decline, leave } = open()
  await host('ada')
  await queue('bruno')
  for (const _ of ['once', 'twice']) await decline('bruno')
  expect([await look('bruno'), await look('ada')]).toEqual(['in the queue', 'SEARCHING: ADA'])
  // The same raid with another host.
  await leave('ada')
  await host('greta')
  expect(await look('bruno')).toBe('in the queue')
  await host('mila', LAKE)
  expect(await look('bruno')).toBe('PENDING_JOINERS: MILA, bruno')
})

it('somebody who may no longer play is in no queue after they decline', async () => {
  const { backend, look, host, queue, decline } = open()
  await host('ada')
  await queue('bruno')
  backend.control.changePerson('bruno', {
    mrlRaidEligibility: { local: 'DAILY_LIMIT', remote: 'DAILY_LIMIT' },
  })
  await decline('bruno')
  expect(await look('bruno')).toBe('nowhere')
})

it('people who have blocked each other do not meet', async () => {
  const { backend, look, host, queue } = open()
  backend.control.changePerson('bruno', { blockedIds: ['greta', 'mila'] })
  for (const id of ['bruno', 'greta', 'mila']) await queue(id)
  await host('ada')
  expect(await look('ada')).toBe('PENDING_JOINERS: ADA, bruno')
  await host('theo', LAKE)
  expect(await look('theo')).toBe('PENDING_JOINERS: THEO, greta, mila')
})

it.each([
  ['ada', 'bruno'],
  ['bruno', 'ada'],
  ['greta', 'bruno'],
])('when %s blocks %s before the raid, only those two are separated', async (blocker, userId) => {
  const { backend, look, host, queue, accept, wait } = open()
  await host('ada')
  for (const id of ['bruno', 'greta']) await queue(id)
  for (const id of ['bruno', 'greta']) await accept(id)
  await tryMutation(backend, blocker, 'blockUser', { userId })
  expect([await look('bruno'), await look('ada')]).toEqual(['in the queue', 'PENDING_HOST: ADA, greta+'])
  await accept('ada')
  await wait(MINUTE)
  expect([await look('bruno'), await look('ada')]).toEqual(['in the queue', 'ACTIVE: ADA+, greta+'])
})

it('nobody is offered a raid that is over, or can host it', async () => {
  const { look, host, queue, wait } = open()
  await host('ada')
  await wait(45 * MINUTE)
  expect(await look('ada')).toBe('nowhere')
  expect(await host('ada')).toBe('refused')
  await queue('bruno')
  expect(await look('bruno')).toBe('in the queue')
})

it('joiners become friends of the host, and both hear of it', async () => {
  const { backend, host, queue, accept } = open()
  for (const id of ['ada', 'bruno', 'greta']) backend.control.changePerson(id, { friendIds: [] })
  await host('ada')
  for (const id of ['bruno', 'greta']) await queue(id)
  for (const id of ['bruno', 'greta']) await accept(id)
  const publish = vi.spyOn(backend.data.realtime, 'publish')
  await accept('ada')
  const heard = publish.mock.calls.map(
    ([topic, , update]) => `${topic} ${(update as { userId?: string }).userId}`,
  )
  expect(heard).toEqual(
    expect.arrayContaining(['user-ada bruno', 'user-bruno ada', 'user-ada greta', 'user-greta ada']),
  )
  const { byPerson } = backend.data.friends
  expect(['ada', 'bruno', 'greta'].map((id) => byPerson.get(id).friendIds)).toEqual([
    ['bruno', 'greta'],
    ['ada'],
    ['ada'],
  ])
})

it('only the players can read and write in the chat of their raid, until it ends', async () => {
  const { backend, findLobby, wait } = open()
  const entityId = backend.control.formRaidLobby({ gym: MILL, host: 'ada', joiners: ['bruno'] })
  const { chat } = findLobby('ada')!
  const channelId = getPlaceChannelId(chat)
  const say = (as: string) =>
    tryMutation(backend, as, 'sendRaidLobbyChatMessage', {
      clientId: `hello-${as}`,
      channelId,
      cannedText: 'hello',
    })
  const join = (as: string) =>
    tryMutation(backend, as, 'joinEphemeralChat', { gameShortCode: 'MRL', entityType: 'raidlobby', entityId })
  const read = async (as: string) => {
    const query =
      'query ($input: MessagesFromHistoryV2Input!) { messagesFromHistoryV2(input: $input) { messages { messageId } } }'
    const input = { channelId, count: 9, before: '', after: '', cursorsAreMessageIds: true }
    const { data } = await sendOperation(backend, query, { input }, { as })
    return data.messagesFromHistoryV2?.messages.length ?? 'refused'
  }
  // Bruno has not even joined the chat.
  await join('ada')
  expect(await say('bruno')).toHaveProperty('__typename')
  expect([await read('ada'), await read('bruno')]).toEqual([2, 2])
  expect([await join('greta'), await say('greta'), await read('greta')]).toEqual([
    'refused',
    'refused',
    'refused',
  ])

  await join('bruno')
  const typed = {
    id: 'typed',
    version: '1.2',
    messageType: 'markdown',
    content: 'Where do you live?',
    metadata: {},
  }
  expect(await tryMutation(backend, 'bruno', 'sendEphemeralChatMessage', { channelId, payload: typed })).toBe(
    'refused',
  )
  backend.control.ageRaidLobby(entityId, 60 * 60)
  await wait(1)
  const { present } = backend.data.placeChats
  expect([present.get('ada'), present.get('bruno'), chat.memberIds]).toEqual([null, null, []])
  expect(await say('ada')).toBe('refused')
})
