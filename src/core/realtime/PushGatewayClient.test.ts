import { afterEach, beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest'
import type { Backend } from '../../../backend/createBackend'
import { sendOperation } from '../../../backend/graphql/sendOperation'
import { startBackend } from '../../../testing/startBackend'
import { PushGatewayClient } from './PushGatewayClient'
import { createPush, PushJsonAction } from './PushJsonAction'
import { PushMethod } from './payloads'

const GATEWAY_PATH = '/mf/ws'
const CLOSE = { close: true }
const LIMITED = { frame: { response: { debugMessage: 'Sorry: CONNECTION Limited' } }, close: true }
const HI = createPush(PushJsonAction.WARN, {})
const MESSAGE = new Uint8Array(
  Buffer.from('0a1a0881808080e0dbc5de0c2a0a7b226964223a2278227d3002500112026e731a027432', 'hex'),
)

let backend: Backend
let url: string
let client: PushGatewayClient
const onConnected = vi.fn()
const onPayload = vi.fn()

beforeEach(async () => {
  vi.useFakeTimers()
  vi.clearAllMocks()
  for (const level of ['info', 'warn', 'error'] as const) vi.spyOn(console, level).mockReturnValue()
  backend = startBackend()
  const { data } = await sendOperation(backend, '{ me { pushgatewayToken } }', {}, { as: 'ada' })
  url = `ws://localhost${GATEWAY_PATH}?pg-token=${data.me.pushgatewayToken}`
  client = new PushGatewayClient(url, onConnected)
})
afterEach(() => {
  client.destroy()
  vi.useRealTimers()
})

const wait = (milliseconds = 0) => vi.advanceTimersByTimeAsync(milliseconds)
const connect = async () => {
  client.initialize()
  await wait()
}
const disturb = async (trouble: Parameters<typeof backend.control.disturbConnections>[0]) => {
  backend.control.disturbConnections(trouble)
  await wait()
}
const publish = async (topicId: string, action: 'warn' | 'meetup-updated' = 'warn') => {
  backend.data.realtime.publish(topicId, action, {})
  await wait()
}
const loseNetwork = () => window.dispatchEvent(new Event('offline'))
const regainNetwork = async () => {
  window.dispatchEvent(new Event('online'))
  await wait()
}

const listen = (topicId: string, handler = onPayload) =>
  client.registerHandler('quillmar', topicId, 'QUILLMAR_JSON', handler)
const readAttempts = () => backend.control.getReceived(GATEWAY_PATH)
const countAttempts = () => readAttempts().length
/** The topics of each request, oldest first. */
const readRequests = () =>
  backend.control.receivedFrames.flatMap(({ frame: { subscribe } }) =>
    subscribe ? [(subscribe.topics ?? []).map(({ namespace, topicId }) => `${namespace}:${topicId}`)] : [],
  )
const readLog = (level: 'info' | 'error') =>
  vi
    .mocked(console[level])
    .mock.calls.map((parts) => parts.filter((part) => !/^(%c|color|$)/.test(part)).join(' '))

describe('topics', () => {
  it('that are wanted before there is a connection are subscribed with it, in one request', async () => {
    listen('a')
    client.subscribeToTopics('chatv2', ['b', 'c'])
    await connect()
    await publish('a')
    expect(readRequests()).toEqual([['quillmar:a', 'chatv2:b', 'chatv2:c']])
    expect(onPayload.mock.calls).toEqual([[HI]])
  })

  it('cost a request for the first handler, and are left out of later ones once the last handler has gone', async () => {
    await connect()
    const other = vi.fn()
    for (const topicId of ['a', 'b', 'c']) listen(topicId)
    listen('a', other)
    client.unregisterHandler('quillmar', 'a', onPayload)
    client.unregisterHandler('quillmar', 'b', onPayload)
    client.unregisterHandler('quillmar', 'c', onPayload, false)
    client.unsubscribeFromTopics('quillmar', ['a'])
    await wait()
    expect(readRequests()).toEqual([[], ['quillmar:a'], ['quillmar:b'], ['quillmar:c']])

    for (const topicId of ['a', 'b', 'c']) await publish(topicId)
    expect([onPayload, other].map(({ mock }) => mock.calls.length)).toEqual([0, 1])
    await disturb({ frame: { drain: {} } })
    expect(readRequests().at(-1)).toEqual(['quillmar:a', 'quillmar:c'])
  })

  it('that the gateway does not confirm are requested on a new connection, which replaces the old one', async () => {
    await connect()
    await disturb({ isSilent: true })
    listen('a')
    await wait(5000)
    expect(readLog('error')).toEqual([
      'Error during proto send! Error: Timeout of: 5000ms exceeded!',
      'Failed to subscribe to topics: a',
    ])
    expect([countAttempts(), backend.data.realtime.connections.size]).toEqual([2, 1])
    await publish('a')
    expect(onPayload).toHaveBeenCalledOnce()
  })

  it('whose request is cut off with the connection are requested again on the next one, without an error', async () => {
    await connect()
    await disturb({ isSilent: true })
    listen('a')
    await disturb(CLOSE)
    await wait(5000)
    await publish('a')
    expect([onPayload.mock.calls.length, readLog('error')]).toEqual([1, []])
  })
})

describe('a frame', () => {
  it('only counts with its first action, which a handler receives in full', async () => {
    client.registerHandler('ns', 't2', 'CHAT_MESSAGE', onPayload)
    await connect()
    const message = { method: PushMethod.CHAT_MESSAGE, payload: MESSAGE }
    await disturb({ frame: { downstream: { messages: [message, message, message] } } })
    expect(onPayload.mock.calls).toEqual([
      [expect.objectContaining({ id: 'x', chatv2MessageId: '917915041792000001', hasBeenEdited: true })],
    ])
  })

  it('reaches every handler of its topic and type, also after one that fails, which is reported', async () => {
    const report = vi.fn()
    vi.stubGlobal('gtag', report)
    const fail = vi.fn(() => {
      throw new Error('Oh no')
    })
    const ofAnotherType = vi.fn()
    listen('a', fail)
    client.registerHandler('quillmar', 'a', 'CHAT_SIGNAL', ofAnotherType)
    listen('a')
    listen('a')
    await connect()
    await publish('a')
    expect([fail, onPayload, ofAnotherType].map(({ mock }) => mock.calls.length)).toEqual([1, 1, 0])
    const description = 'error handlePayload during dispatch() in PushGatewayClient: {}'
    expect(report.mock.calls).toEqual([['event', 'exception', { description, fatal: false }]])
  })

  it('that sends a time gets it back, and one without a time gets nothing', async () => {
    await connect()
    vi.setSystemTime(2 ** 32 + 7)
    await disturb({ frame: { probe: { probeStartMs: 2n ** 60n + 1n } } })
    await disturb({ frame: { probe: {} } })
    const probe = { probeStartMs: 2n ** 60n + 1n, gameContext: 'none', networkType: 0 }
    expect(backend.control.receivedFrames.slice(1)).toEqual([
      { person: 'ada', frame: { requestId: 7n, probe } },
    ])
  })
})

describe('when the gateway closes the connection', () => {
  it('replaces it at once, and logs that', async () => {
    listen('a')
    await connect()
    vi.mocked(console.info).mockClear()
    await disturb(CLOSE)
    await publish('a')
    expect([countAttempts(), readRequests(), onPayload.mock.calls]).toEqual([
      2,
      [['quillmar:a'], ['quillmar:a']],
      [[HI]],
    ])
    expect(readLog('info').map((text) => text.replace('[PushGatewaySocket] ', ''))).toEqual([
      'Socket connection was CLOSED.',
      'Refreshing PushGateway instance.',
      'Socket CLOSED',
      'Establishing Socket Connection',
      'Socket Connection SUCCESS',
      'Re-subscribing to all previously subscribed topics...',
    ])
  })

  it('does the same the next times, except for the third time in a short while', async () => {
    await connect()
    for (const attempts of [2, 3, 4]) {
      await wait(30_000)
      await disturb(CLOSE)
      expect(countAttempts()).toBe(attempts)
    }
    await disturb(CLOSE)
    await disturb(CLOSE)
    expect(countAttempts()).toBe(5)
  })

  it('waits 10 seconds before the next attempt, each time that there are too many connections', async () => {
    await connect()
    for (const attempts of [1, 2, 3, 4]) {
      await disturb(LIMITED)
      await wait(9999)
      expect(countAttempts()).toBe(attempts)
      await wait(1)
    }
    expect(backend.data.realtime.connections.size).toBe(1)
    await disturb(CLOSE)
    expect(countAttempts(), 'at once, when there is another reason').toBe(6)
  })
})

describe('handlers of a topic are told that pushes may have been lost', () => {
  const onMissed = vi.fn()
  beforeEach(() => client.registerHandler('quillmar', 'user-ada', 'MISSED_PUSHES', onMissed))
  const countCalls = () => onMissed.mock.calls.length

  it('once for each new connection, when the gateway has confirmed the topic', async () => {
    await connect()
    expect(countCalls(), 'a good start').toBe(0)
    await disturb(CLOSE)
    expect(countCalls()).toBe(1)
    await disturb({ frame: { drain: {} } })
    expect(countCalls()).toBe(2)
  })

  it('after a late start', async () => {
    backend.control.answer(GATEWAY_PATH, { after: 6000 })
    await connect()
    await wait(6000)
    expect(countCalls()).toBe(1)
  })

  it('once, even if the gateway refuses a topic', async () => {
    await connect()
    listen('user-bruno')
    await disturb(CLOSE)
    await wait(60_000)
    expect([countCalls(), countAttempts()]).toEqual([1, 2])
  })
})

it.each([{ status: 503 }, { never: true }])(
  'an open chat asks for its messages about every minute on a network that blocks sockets by %j',
  async (trouble) => {
    const [onMissed, onMissedElsewhere] = [vi.fn(), vi.fn()]
    client.registerHandler('chatv2', 'chat', 'CHAT_MESSAGE', onPayload)
    client.registerHandler('chatv2', 'chat', 'MISSED_PUSHES', onMissed)
    client.registerHandler('quillmar', 'user-ada', 'MISSED_PUSHES', onMissedElsewhere)
    backend.control.answer(GATEWAY_PATH, { ...trouble, times: 99 })
    await connect()
    await wait(180_000)
    expect([onMissed.mock.calls.length, onMissedElsewhere.mock.calls.length]).toEqual([3, 0])
    // On another network, each of the quick attempts would make the chat drop what it is loading.
    loseNetwork()
    await regainNetwork()
    await wait(60_000)
    expect(onMissed).toHaveBeenCalledTimes(3)
  },
)

describe('somebody who comes back to the app', () => {
  const comeBack = async (after: number) => {
    const isHidden = vi.spyOn(document, 'hidden', 'get').mockReturnValue(true)
    document.dispatchEvent(new Event('visibilitychange'))
    await wait(60_000)
    isHidden.mockReturnValue(false)
    document.dispatchEvent(new Event('visibilitychange'))
    await wait(after)
  }

  it.each<[string, () => Promise<void>, number, number]>([
    ['keeps a connection that answers', async () => {}, 1, 5000],
    ['soon gets a new connection for one that is dead', () => disturb({ isSilent: true }), 2, 2000],
    [
      'gets a connection at once when there is none',
      async () => {
        backend.control.answer(GATEWAY_PATH, { status: 503, times: 2 })
        await disturb(CLOSE)
      },
      4,
      0,
    ],
  ])('%s', async (_, arrange, attempts, milliseconds) => {
    vi.spyOn(Math, 'random').mockReturnValue(0.5)
    await connect()
    await arrange()
    await comeBack(milliseconds)
    await publish('a')
    expect([countAttempts(), backend.data.realtime.connections.size]).toEqual([attempts, 1])
  })
})

it.each<[string, number, () => unknown]>([
  [
    'stays if it answers, even late',
    1,
    () => {
      for (const connection of backend.data.realtime.connections) {
        const { send } = connection
        connection.send = (frame) => setTimeout(() => send(frame), 3000)
      }
    },
  ],
  ['is replaced if it is dead', 2, () => disturb({ isSilent: true })],
])('a connection that has been silent for a minute %s', async (_, attempts, arrange) => {
  await connect()
  await arrange()
  await wait(120_000)
  expect([countAttempts(), backend.data.realtime.connections.size]).toEqual([attempts, 1])
})

it('retries soon, in growing pauses, when the network is back but carries nothing yet', async () => {
  await connect()
  backend.control.answer(GATEWAY_PATH, { status: 503, times: 4 })
  loseNetwork()
  const start = Date.now()
  await regainNetwork()
  await wait(60_000)
  const seconds = readAttempts().map(({ time }) => (time - start) / 1000)
  expect(seconds.slice(1)).toEqual([0, 2, 6, 14, 30])
})

describe('a gateway that', () => {
  const keepDisturbing = (trouble: Parameters<typeof disturb>[0]) => () =>
    setInterval(() => backend.data.realtime.connections.size && disturb(trouble), 1000)

  it.each<[string, () => unknown, number[]]>([
    [
      'refuses connections',
      () => backend.control.answer(GATEWAY_PATH, { status: 503, times: 9 }),
      [0, 45, 105, 165],
    ],
    [
      'keeps them waiting',
      () => backend.control.answer(GATEWAY_PATH, { never: true, times: 9 }),
      [0, 45, 105, 165],
    ],
    ['closes them soon', keepDisturbing(CLOSE), [0, 1, 2, 48, 94, 140]],
    ['drains them soon', keepDisturbing({ frame: { drain: {} } }), [0, 1, 2, 48, 94, 140]],
    [
      'never answers',
      () => {
        const { realtime } = backend.data
        const open = realtime.open.bind(realtime)
        realtime.open = (...client) => Object.assign(open(...client), { isSilent: true })
      },
      [0, 5, 10, 60, 110, 160],
    ],
  ])('%s is called again at most twice at once, and then about every minute', async (_, arrange, seconds) => {
    vi.spyOn(Math, 'random').mockReturnValue(0.5)
    arrange()
    const start = Date.now()
    await connect()
    await wait(180_000)
    expect(readAttempts().map(({ time }) => (time - start) / 1000)).toEqual(seconds)
  })

  it('restarts gets every client back within a minute, each at its own moment, and none misses what comes after that', async () => {
    const apps = Array.from({ length: 10 }, (_, app) => {
      const onPayload = vi.fn()
      const client = new PushGatewayClient(`${url}&app=${app}`, onConnected)
      client.registerHandler('quillmar', 'a', 'QUILLMAR_JSON', onPayload)
      client.initialize()
      onTestFinished(() => client.destroy())
      return onPayload
    })
    await wait(60_000)
    backend.control.answer(GATEWAY_PATH, { status: 503, times: apps.length })
    await disturb(CLOSE)
    expect(backend.data.realtime.connections.size).toBe(0)
    await wait(60_000)
    const returns = readAttempts().slice(-apps.length)
    expect(new Set(returns.map(({ path }) => path)).size).toBe(apps.length)
    expect(new Set(returns.map(({ time }) => time)).size).toBeGreaterThan(apps.length / 2)
    expect(countAttempts(), 'the first, one at once and one later').toBe(3 * apps.length)

    const actions = ['warn', 'meetup-updated'] as const
    for (const action of actions) await publish('a', action)
    for (const onPayload of apps) {
      expect(onPayload.mock.calls.flat()).toEqual(actions.map((action) => createPush(action, {})))
    }
  })
})

it('connects when the network returns, if the first connection failed', async () => {
  backend.control.answer(GATEWAY_PATH, { status: 503 })
  listen('a')
  await connect()
  await regainNetwork()
  expect([onConnected.mock.calls.length, countAttempts()]).toEqual([0, 1])
  loseNetwork()
  await regainNetwork()
  await publish('a')
  expect([onConnected.mock.calls.length, onPayload.mock.calls]).toEqual([1, [[HI]]])
})

it.each<[string, () => Promise<void>]>([
  ['is there', connect],
  [
    'is being opened',
    () => {
      backend.control.answer(GATEWAY_PATH, { after: 1000 })
      return connect()
    },
  ],
  [
    'can not be opened',
    () => {
      backend.control.answer(GATEWAY_PATH, { status: 503 })
      return connect()
    },
  ],
  [
    'waits for its next attempt',
    async () => {
      await connect()
      await disturb(LIMITED)
    },
  ],
])('sends nothing more to somebody who leaves while the connection %s', async (_, arrange) => {
  listen('user-ada')
  await arrange()
  client.destroy()
  loseNetwork()
  await regainNetwork()
  await wait(60_000)
  await publish('user-ada')
  expect([countAttempts(), backend.data.realtime.connections.size, onPayload.mock.calls]).toEqual([1, 0, []])
})
