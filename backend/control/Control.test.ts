// @vitest-environment node
import { describe, expect, it } from 'vitest'
import { createBackend } from '../createBackend'
import { sendOperation } from '../graphql/sendOperation'
import type { ArrangedResponse } from './Control'

const QUERY = 'query Who { me { id } }'
const USUAL = { status: 200, data: { me: null } }
const SETTINGS = '/config/standalone_settings.json'

describe('a call', () => {
  it.each<[string, ArrangedResponse, object]>([
    ['fails', { status: 500, body: { isDown: true } }, { status: 500, isDown: true }],
    ['is refused', { errors: [{ message: 'No' }] }, { status: 200, data: null, errors: [{ message: 'No' }] }],
    [
      'gets another answer',
      { body: { data: { me: { id: 'x' } } } },
      { status: 200, data: { me: { id: 'x' } } },
    ],
  ])('%s as often as arranged, then everything is as usual', async (_, answer, expected) => {
    const backend = createBackend()
    backend.control.answer('Who', { times: 2, ...answer })
    expect(await sendOperation(backend, 'query Other { me { id } }')).toEqual(USUAL)
    expect(await sendOperation(backend, QUERY)).toEqual(expected)
    expect(await sendOperation(backend, QUERY)).toEqual(expected)
    expect(await sendOperation(backend, QUERY)).toEqual(USUAL)
  })

  it('that is not GraphQL goes by its path', async () => {
    const { control, fetch } = createBackend()
    control.answer(SETTINGS, { status: 404, body: '' })
    const response = await fetch(new Request(`http://localhost${SETTINGS}`))
    expect([response!.status, await response!.text()]).toEqual([404, ''])
  })

  it('is answered late', async () => {
    const backend = createBackend()
    backend.control.answer('Who', { after: 50 })
    const start = performance.now()
    expect(await sendOperation(backend, QUERY)).toEqual(USUAL)
    expect(performance.now() - start).toBeGreaterThan(45)
  })

  it('is answered when it is released', async () => {
    const backend = createBackend()
    const release = backend.control.hold('Who')
    const answer = sendOperation(backend, QUERY)
    expect(await Promise.race([answer, sendOperation(backend, QUERY).then(() => 'later')])).toBe('later')
    release()
    expect(await answer).toEqual(USUAL)
  })

  it('hangs until its caller gives up', async () => {
    const { control, fetch } = createBackend()
    control.answer(SETTINGS, { never: true })
    const signal = AbortSignal.timeout(20)
    await expect(fetch(new Request(`http://localhost${SETTINGS}`, { signal }))).rejects.toThrow('timeout')
  })
})

describe('somebody who is signed in', () => {
  const backend = createBackend()
  const { control } = backend
  const { sessionToken } = control.openSession('bruno', 'phone')
  const use = () =>
    sendOperation(
      backend,
      '{ me { featureFlags } }',
      {},
      { headers: { Authorization: `Bearer ${sessionToken}` } },
    )

  it.each<[string, Parameters<typeof control.changePerson>[1], object]>([
    ['is banned', { ban: { reasons: ['SPAM'] } }, { status: 403, isBanned: true, reasons: ['SPAM'] }],
    [
      'is suspended instead',
      { ban: null, suspension: { until: '2100-01-01' } },
      { status: 403, isSuspended: true, reasons: [], expirationMs: Date.UTC(2100, 0) },
    ],
    ['may go on after the suspension', { suspension: { until: '2020-01-01' } }, { status: 200 }],
    [
      'finds the app switched off',
      { featureFlags: ['master_kill_switch_active'] },
      { data: { me: { featureFlags: ['master_kill_switch_active'] } } },
    ],
  ])('%s', async (_, changes, answer) => {
    control.changePerson('bruno', changes)
    expect(await use()).toMatchObject(answer)
  })

  it('loses the session, and only that person does', async () => {
    control.endSessions('ada')
    expect((await use()).status).toBe(200)
    control.endSessions('bruno')
    expect((await use()).status).toBe(401)
  })
})

it('changes whatever is known of a person, whichever subject keeps it', async () => {
  const backend = createBackend()
  backend.control.changePerson('bruno', {
    displayName: 'Bruno',
    badges: [],
    unreadMentions: { 'night-owls-general': 3 },
  })
  const query = '{ me { displayName badges { alias } } unreadMentionsCount unreadDirectMessagesCount }'
  const read = async (as: string) => (await sendOperation(backend, query, {}, { as })).data
  const NOTHING = { unreadMentionsCount: 0, unreadDirectMessagesCount: 0 }
  expect(await read('bruno')).toEqual({
    ...NOTHING,
    me: { displayName: 'Bruno', badges: [] },
    unreadMentionsCount: 3,
  })
  expect(await read('farid')).toMatchObject(NOTHING)
})

describe('a conversation', () => {
  const backend = createBackend()
  const HISTORY = `query ($input: MessagesFromHistoryV2Input!) {
    messagesFromHistoryV2(input: $input) {
      messages { messageId moderationStatus message { content sender { senderId } } }
    }
  }`
  const readNewest = async (count: number) => {
    const input = { channelId: 'lake-crew', count, before: '', after: '', cursorsAreMessageIds: true }
    const { data } = await sendOperation(backend, HISTORY, { input }, { as: 'ada' })
    return data.messagesFromHistoryV2.messages
  }

  it('receives messages, even three hundred within a second', async () => {
    // The processor's time, in microseconds: on a busy machine the clock also measures what others do.
    const start = process.cpuUsage()
    const messageId = backend.control.say('cleo', 'lake-crew', 'Hello', 300)
    const { user, system } = process.cpuUsage(start)
    expect(user + system).toBeLessThan(1_000_000)
    const [newest] = await readNewest(1)
    expect(newest).toMatchObject({
      messageId,
      message: { content: 'Hello 300', sender: { senderId: 'cleo' } },
    })
    expect(await readNewest(301)).toHaveLength(300)
  })

  it('loses a message to moderation, and its author learns why until it is back', async () => {
    const QUERY = '{ me { unseenContentViolations { reason chatV2Message { message { content } } } } }'
    const read = async () =>
      (await sendOperation(backend, QUERY, {}, { as: 'cleo' })).data.me.unseenContentViolations
    backend.control.moderate('lake-crew', 'flagged', { reason: 'OTHER' })
    expect(await readNewest(1)).toMatchObject([{ moderationStatus: 'flagged' }])
    expect(await read()).toEqual([{ reason: 'OTHER', chatV2Message: { message: { content: 'Hello 300' } } }])
    backend.control.moderate('lake-crew', 'allow')
    expect(await read()).toEqual([])
  })
})

it('says when there is nothing to change or to answer', () => {
  const { control } = createBackend()
  expect(() => control.changePerson('nobody', {})).toThrow('nobody')
  expect(() => control.changePerson('ada', { nickname: 'Ada' } as object)).toThrow('nickname')
  expect(() => control.changeSettings({ minVersion: '2' } as object)).toThrow('minVersion')
  expect(() => control.say('bruno', 'lake-crew', 'Hello')).toThrow('not in this conversation')
  expect(() => control.moderate('lake-crew', 'flagged')).toThrow('no such message')
  expect(() => control.formRaidLobby({ gym: 'nowhere', host: 'ada' })).toThrow('nowhere')
  expect(() => control.ageRaidLobby('night-raid', 5)).toThrow('night-raid')
  expect(() => control.answerHatchRequest('hatch-Nobody', 'ACCEPTED')).toThrow('hatch-Nobody')
  expect(() => control.endShare('gone')).toThrow('Nobody shares a location as "gone"')
  expect(() => control.lightFlare('bruno', 'nowhere')).toThrow('no such gym')
  expect(() => control.moveShare('on-the-way', { lat: 95, lng: 0 })).toThrow('no such place')
  expect(() => control.answer('Who', { delay: 5 } as object)).toThrow('delay')
  expect(() => control.answer('', {})).toThrow('name')
  expect(() => control.disturbConnections({ isClosed: true } as object)).toThrow('isClosed')
  expect(() => control.disturbConnections({ close: true })).toThrow('no connection')
})

it('lists what was received', async () => {
  const start = Date.now()
  const backend = createBackend()
  await sendOperation(
    backend,
    'query Who($by: ID) { me { id } }',
    { by: 'id' },
    { headers: { 'X-Client-Info': '{}' } },
  )
  await backend.fetch(new Request(`http://localhost${SETTINGS}?v=2`))
  expect(backend.control.received).toMatchObject([
    { name: 'Who', variables: { by: 'id' }, path: '/graphql', headers: { 'x-client-info': '{}' } },
    { name: SETTINGS, path: `${SETTINGS}?v=2`, time: expect.toSatisfy((time) => time >= start) },
  ])
})
