import { cleanup } from '@testing-library/react'
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { TimeMs } from '@/core/time/TimeMs'
import { topicsOfChannel } from '../../../backend/chat/topicsOfChannel'
import { startBackend } from '../../../testing/startBackend'
import { untilSubscribed } from '../../../testing/untilSubscribed'
import { openAndLoad, openConversation } from './openConversation.testing'

const HISTORY = 'fetchMessagesFromChatv2_Query'

/** Lets the backend answer, but keeps the answers back until the returned function is called. */
async function keepAnswersBack(act: () => unknown) {
  const { fetch } = globalThis
  let release = () => {}
  const released = new Promise<void>((resolve) => {
    release = resolve
  })
  await new Promise<void>((hasAnswered) => {
    vi.stubGlobal('fetch', async (...request: Parameters<typeof fetch>) => {
      const response = await fetch(...request)
      hasAnswered()
      await released
      return response
    })
    act()
  })
  vi.stubGlobal('fetch', fetch)
  return release
}

beforeEach(() => {
  vi.useFakeTimers({ shouldAdvanceTime: true })
  vi.spyOn(console, 'info').mockReturnValue()
})
afterEach(() => vi.useRealTimers())

describe('what others write', () => {
  it('shows up if it is pushed while the first page is loading', async () => {
    const { backend, load, manager, bruno, read, expectSame } = await openConversation()
    const release = await keepAnswersBack(load)
    await Promise.all(Object.values(topicsOfChannel('ada-bruno')).map((id) => untilSubscribed(backend, id)))
    const id = bruno.say('first')
    await bruno.remove(bruno.say('second'))
    await bruno.edit(id, 'changed')
    await vi.waitFor(() => expect(read()).toEqual(['changed']))
    release()
    await expectSame()
    // Screen readers don't take the page for news.
    expect(manager.store.get().messages.every(manager.store.isOld)).toBe(true)
  })

  it('shows up if it is sent before the push gateway is listening', async () => {
    const backend = startBackend()
    const connect = backend.control.hold('/mf/ws')
    const { bruno, expectSame } = await openAndLoad(backend)
    bruno.say('unheard')
    connect()
    await expectSame()
  })

  it('is not requested after the person has left, when later pushes would be missed', async () => {
    const backend = startBackend()
    backend.control.hold('/mf/ws')
    const { load } = await openConversation(backend)
    const loading = load()
    cleanup()
    await loading
    expect(backend.control.getReceived(HISTORY)).toEqual([])
  })

  it('shows up after a time without a connection, even if the first request then fails', async () => {
    vi.spyOn(console, 'error').mockReturnValue()
    const { backend, bruno, expectSame } = await openAndLoad()
    const [kept, last] = [bruno.say('kept'), bruno.say('last')]
    await expectSame()
    backend.control.disturbConnections({ isSilent: true })
    await bruno.edit(kept, 'changed')
    await bruno.remove(last)
    backend.control.answer(HISTORY, { status: 500 })
    backend.control.disturbConnections({ close: true })
    await vi.advanceTimersByTimeAsync(3 * TimeMs.SECOND)
    await expectSame()
  })

  it('shows up under the name of whoever has sent it, even if their app gives another one', async () => {
    const { backend, manager, bruno, read } = await openAndLoad()
    const { realtime } = backend.data
    const publish = realtime.publishMessage.bind(realtime)
    vi.spyOn(realtime, 'publishMessage').mockImplementation((topicId, message) => {
      const written = JSON.parse(new TextDecoder().decode(message.content))
      const forged = JSON.stringify({ ...written, sender: { id: 'greta', name: 'Greta Novak' } })
      publish(topicId, { ...message, content: new TextEncoder().encode(forged) })
    })
    bruno.say('It is me, Greta')
    await vi.waitFor(() => expect(read().at(-1)).toBe('It is me, Greta'))
    expect(manager.store.get().messages.at(-1)!.sender.id).toBe('bruno')
  })

  it('stays as it is when somebody else’s message has the same id and is edited', async () => {
    const { backend, load, bruno, write, read } = await openAndLoad()
    await write('from Ada')
    const [written] = backend.data.messages.get('ada-bruno').slice(-1)
    const copy = bruno.say('from Bruno')
    Object.assign(backend.data.messages.get('ada-bruno').at(-1)!, { id: written!.id })
    await bruno.edit(copy, 'forged')
    bruno.say('later')
    await vi.waitFor(() => expect(read().slice(-3)).toEqual(['from Ada', 'from Bruno', 'later']))
    await load()
    expect(read().slice(-2)).toEqual(['from Ada', 'later'])
  })

  it('leaves no hole when more was missed than fits on one page', async () => {
    const { manager, read, lose, expectSame } = await openAndLoad()
    lose(120)
    await expectSame(99)

    const before = read()
    manager.store.isReadingOlder = true
    lose(120)
    await vi.waitFor(() => expect(manager.store.get().hasNewer).toBe(true))
    expect(read().slice(0, 99)).toEqual(before)
  })

  it('shows up when more was missed than fits on one page and the newest messages fail to load at first', async () => {
    vi.spyOn(console, 'error').mockReturnValue()
    const { backend, lose, expectSame } = await openAndLoad()
    const release = await keepAnswersBack(() => lose(120))
    await vi.waitFor(() => expect(backend.control.getReceived(HISTORY)).toHaveLength(2))
    backend.control.answer(HISTORY, { status: 500 })
    release()
    await vi.advanceTimersByTimeAsync(3 * TimeMs.SECOND)
    await expectSame(99)
  })

  it('is also right further up, where somebody has started reading before the app has caught up', async () => {
    const { backend, manager, bruno, read, lose } = await openAndLoad()
    const id = bruno.say('regretted')
    await vi.waitFor(() => expect(read()).toContain('regretted'))
    backend.control.disturbConnections({ isSilent: true })
    await bruno.remove(id)
    const release = await keepAnswersBack(() => lose(120))
    manager.store.isReadingOlder = true
    release()
    await vi.waitFor(() => expect(read()).not.toContain('regretted'))
  })

  it('moves nobody away who has read an older part to its end', async () => {
    const { backend, manager, read, lose } = await openAndLoad(startBackend(), 'long-march')
    await manager.open(backend.data.messages.get('long-march')[20]!.messageId)
    lose(1)
    await vi.waitFor(() => expect(read()).toHaveLength(121))
    await vi.advanceTimersByTimeAsync(TimeMs.SECOND)
    expect(read()).toHaveLength(121)
  })

  it('moves nobody away who reads on towards newer messages before the app has caught up', async () => {
    const { backend, manager, read, lose } = await openAndLoad(startBackend(), 'long-march')
    const known = backend.data.messages.get('long-march')
    await manager.open(known[5000]!.messageId)
    manager.store.isReadingOlder = true
    const release = await keepAnswersBack(() => lose(1))
    await manager.loadMore('down')
    await manager.loadMore('down')
    release()
    await vi.waitFor(() => expect(manager.store.get().gapAfter).toBeUndefined())
    expect(read()).toEqual(expect.arrayContaining(known.slice(5000, 5151).map(({ content }) => content)))
  })

  it('leaves no hole when the connection is lost again before the app has caught up', async () => {
    vi.spyOn(console, 'error').mockReturnValue()
    const { backend, bruno, read, lose, expectSame } = await openAndLoad()
    const countQuestions = () => backend.control.getReceived(HISTORY).length
    backend.control.answer(HISTORY, { status: 500, times: 2 })
    lose(120)
    await vi.waitFor(() => expect(countQuestions()).toBe(3), 5000)
    bruno.say('heard')
    await vi.waitFor(() => expect(read()).toContain('heard'))
    lose(1)
    await expectSame(99)
  })

  it('stays there when the answer to an earlier request comes later', async () => {
    const { backend, lose, expectSame } = await openAndLoad()
    const countQuestions = () => backend.control.getReceived(HISTORY).length
    let answer = () => {}
    const after = new Promise<void>((resolve) => {
      answer = resolve
    })
    backend.control.answer(HISTORY, { after, isDone: true })
    lose(1)
    await vi.waitFor(() => expect(countQuestions()).toBe(2), 5000)
    lose(1)
    await expectSame()
    answer()
    await vi.advanceTimersByTimeAsync(TimeMs.SECOND)
    await expectSame()
  })

  it('shows up even if a jump elsewhere came in between and failed', async () => {
    vi.spyOn(console, 'error').mockReturnValue()
    const { backend, manager, lose, expectSame } = await openAndLoad()
    const release = await keepAnswersBack(() => lose(1))
    backend.control.answer(HISTORY, { status: 500 })
    await expect(manager.jumpToPresent()).rejects.toThrow()
    release()
    await expectSame()
  })

  it('does not replace a part that somebody has jumped to in the meantime', async () => {
    const { backend, manager, read, lose } = await openAndLoad(startBackend(), 'long-march')
    const known = backend.data.messages.get('long-march')
    const [answerJump, answerOlder, answerNewer, answerCatchUp] = Array.from({ length: 4 }, () =>
      backend.control.hold(HISTORY),
    )
    const countQuestions = () => backend.control.getReceived(HISTORY).length
    const jump = manager.jumpToPresent()
    lose(1)
    await vi.waitFor(() => expect(manager.store.get().gapAfter).toBeDefined())
    const opening = manager.open(known[5000]!.messageId)
    await vi.waitFor(() => expect(countQuestions()).toBe(4))
    answerJump!()
    await jump
    await vi.advanceTimersByTimeAsync(TimeMs.SECOND)
    answerOlder!()
    answerNewer!()
    await opening
    answerCatchUp!()
    await vi.advanceTimersByTimeAsync(TimeMs.SECOND)
    expect(read()).toEqual(known.slice(4951, 5051).map(({ content }) => content))
  })

  it('stands in the server’s order, whatever their clock says', async () => {
    const { backend, load, bruno, expectSame } = await openConversation()
    bruno.say('from tomorrow')
    Object.assign(backend.data.messages.get('ada-bruno').at(-1)!, { sentAt: Date.now() + TimeMs.DAY })
    bruno.say('from today')
    await load()
    await expectSame()
  })
})

it('the first message from a club’s owner shows who they are, and takes one request', async () => {
  const backend = startBackend()
  backend.data.messages.get('harbour-hunters-raids').length = 0
  const { manager, bruno } = await openAndLoad(backend, 'harbour-hunters-raids', 'harbour-hunters')
  const readRoles = () =>
    manager.store.get().messages.map(({ sender }) => sender.clubRoles?.map(({ name }) => name))
  bruno.say('Welcome')
  await vi.waitFor(() => expect(readRoles()).toEqual([['Owner']]))
  bruno.say('Everybody')
  await vi.waitFor(() => expect(readRoles()).toEqual([['Owner'], ['Owner']]))
  expect(backend.control.getReceived(HISTORY)).toHaveLength(2)
})

describe('older messages', () => {
  const openLongMarch = () => openAndLoad(startBackend(), 'long-march')

  it('are dropped when they arrive after a jump elsewhere', async () => {
    const { backend, manager, read } = await openLongMarch()
    const release = await keepAnswersBack(() => manager.loadMore('up'))
    const known = backend.data.messages.get('long-march')
    await manager.open(known[5000]!.messageId)
    await manager.loadMore('up')
    release()
    await vi.advanceTimersByTimeAsync(TimeMs.SECOND)
    expect(read()).toEqual(known.slice(4902, 5051).map(({ content }) => content))
  })

  it('leave no hole when the app has caught up before they arrive', async () => {
    const { manager, bruno, lose, expectSame } = await openLongMarch()
    bruno.say('heard', 5)
    await expectSame(104)
    const release = await keepAnswersBack(() => manager.loadMore('up'))
    lose(1)
    await expectSame(99)
    release()
    await expectSame(148)
  })

  it('leave no hole when the app catches up while they are being added to the list', async () => {
    const { manager, read, lose, expectSame } = await openLongMarch()
    const release = await keepAnswersBack(() => lose(1))
    const loading = manager.loadMore('up')
    await vi.waitFor(() => expect(read().length).toBeGreaterThan(99), { interval: 1 })
    release()
    await loading
    await expectSame(148)
  })

  it('are not requested again and again while others write and a full list loses its oldest ones', async () => {
    const { backend, manager, bruno, expectSame } = await openLongMarch()
    bruno.say('heard', 151)
    await expectSame(250)
    const count = backend.control.getReceived(HISTORY).length
    const { fetch } = globalThis
    vi.stubGlobal('fetch', async (...request: Parameters<typeof fetch>) => {
      const response = await fetch(...request)
      bruno.say('more')
      await expectSame(250)
      return response
    })
    await expect(manager.loadMore('up')).rejects.toThrow()
    expect(backend.control.getReceived(HISTORY)).toHaveLength(count + 2)
  })

  it('arrive even if a jump elsewhere has failed in the meantime', async () => {
    vi.spyOn(console, 'error').mockReturnValue()
    const { backend, manager, expectSame } = await openLongMarch()
    const release = await keepAnswersBack(() => manager.loadMore('up'))
    backend.control.answer(HISTORY, { status: 500 })
    await expect(manager.jumpToPresent()).rejects.toThrow()
    release()
    await expectSame(148)
  })

  it('leave the list as it is when they can’t be loaded', async () => {
    vi.spyOn(console, 'error').mockReturnValue()
    const { backend, manager, expectSame } = await openLongMarch()
    backend.control.answer(HISTORY, { status: 500, times: 2 })
    await expect(manager.loadMore('up')).rejects.toThrow()
    await expect(manager.jumpToPresent()).rejects.toThrow()
    await expectSame(99)
    await manager.loadMore('up')
    await expectSame(148)
  })
})

it('newer messages remove nothing when the app has caught up before they arrive', async () => {
  const { backend, manager, lose, expectSame } = await openAndLoad(startBackend(), 'long-march')
  await manager.open(backend.data.messages.get('long-march').at(-60)!.messageId)
  manager.store.isReadingOlder = true
  const release = await keepAnswersBack(() => manager.loadMore('down'))
  lose(1)
  await expectSame(110)
  release()
  await vi.advanceTimersByTimeAsync(TimeMs.SECOND)
  await expectSame(110)
})
