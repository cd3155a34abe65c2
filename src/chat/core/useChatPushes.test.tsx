import { waitFor } from '@testing-library/react'
import { useEffect, useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { announceNetworkReturn } from '@/core/http/networkReturns'
import { ConnectedToGateway } from '@/core/realtime/ConnectedToGateway.testing'
import { PushJsonAction } from '@/core/realtime/PushJsonAction'
import { TimeMs } from '@/core/time/TimeMs'
import { topicsOfChannel } from '../../../backend/chat/topicsOfChannel'
import type { Backend } from '../../../backend/createBackend'
import { goOffline } from '../../../testing/goOffline'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { talkAs } from '../../../testing/talkAs'
import { untilSubscribed } from '../../../testing/untilSubscribed'
import { SendDirectMessageMutation } from '../conversation/SendDirectMessageMutation'
import { ChatManager } from './history/ChatManager'
import type { ChatMessage } from './message/ChatMessage'
import { createMarkdownMessage } from './message/chatMessageBuilders'
import { UnsentMessageStore } from './sending/UnsentMessageStore'
import { useChatPushes } from './useChatPushes'

const HISTORY = 'fetchMessagesFromChatv2_Query'
const SEND = 'SendDirectMessageMutation'
const ADA = { id: 'ada', username: 'Ada' }

interface Props {
  channelId: string
  clubId?: string
  onMount: (
    manager: ChatManager,
    load: () => Promise<void>,
    send: (message: ChatMessage) => Promise<boolean>,
  ) => void
}

/** An open conversation without its screen. */
function Conversation({ channelId, clubId, onMount }: Props) {
  const environment = useRelayEnvironment()
  const [manager] = useState(
    () => new ChatManager(environment, { id: channelId, club: clubId ? { id: clubId } : null }),
  )
  const listenFirst = useChatPushes(manager, { ...topicsOfChannel(channelId), userId: ADA.id })
  const send = (message: ChatMessage) => {
    const publish = () => SendDirectMessageMutation.commit(environment, channelId, message, [])
    return manager.send(message, { publish: async () => (await publish())?.chatv2MessageId })
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: once is enough
  useEffect(() => onMount(manager, () => listenFirst(() => manager.open()), send), [])
  return null
}

async function open(backend: Backend = startBackend(), channelId = 'ada-bruno', clubId?: string) {
  const onMount = vi.fn<Props['onMount']>()
  renderWithBackend(
    <ConnectedToGateway>
      <Conversation channelId={channelId} clubId={clubId} onMount={onMount} />
    </ConnectedToGateway>,
    backend,
  )
  await waitFor(() => expect(onMount).toHaveBeenCalled())
  const [manager, load, send] = onMount.mock.calls[0]!
  const known = backend.data.messages.get(channelId)
  const bruno = talkAs('bruno', backend, channelId)
  const read = () => manager.store.get().messages.map(({ content }) => content)
  return {
    backend,
    manager,
    load,
    /** Bruno writes so often while the connection is lost. */
    lose(count: number) {
      backend.control.disturbConnections({ isSilent: true })
      bruno.say('missed', count)
      backend.control.disturbConnections({ close: true })
    },
    /** In the name of Ada, who has opened the conversation. Resolves with whether it has arrived. */
    send,
    write: (text: string) => send(createMarkdownMessage(text, ADA, { markdown: text })),
    bruno,
    read,
    readUnsent: () => manager.store.get().unsent.map(({ content, metadata }) => metadata.noteKey ?? content),
    /** Waits until the list is that of the backend, or its end. */
    expectSame: (count = known.length) =>
      vi.waitFor(() => expect(read()).toEqual(known.slice(-count).map(({ content }) => content))),
  }
}

async function openAndLoad(...args: Parameters<typeof open>) {
  const conversation = await open(...args)
  await conversation.load()
  return conversation
}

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
  it('is there when it is pushed while the first page is on its way', async () => {
    const { backend, load, manager, bruno, read, expectSame } = await open()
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

  it('is there when it comes before the push gateway listens', async () => {
    const backend = startBackend()
    const connect = backend.control.hold('/mf/ws')
    const { bruno, expectSame } = await openAndLoad(backend)
    bruno.say('unheard')
    connect()
    await expectSame()
  })

  it('is there after a time without a connection, even if the first question then fails', async () => {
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

  it('stays as it is when somebody else’s message has the same id and is changed', async () => {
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

  it('leaves no hole when more was missed than one page has', async () => {
    const { manager, read, lose, expectSame } = await openAndLoad()
    lose(120)
    await expectSame(99)

    const before = read()
    manager.store.isReadingOlder = true
    lose(120)
    await vi.waitFor(() => expect(manager.store.get().hasNewer).toBe(true))
    expect(read().slice(0, 99)).toEqual(before)
  })

  it('is there when more was missed than one page has and the newest fail to load at first', async () => {
    vi.spyOn(console, 'error').mockReturnValue()
    const { backend, lose, expectSame } = await openAndLoad()
    const release = await keepAnswersBack(() => lose(120))
    await vi.waitFor(() => expect(backend.control.getReceived(HISTORY)).toHaveLength(2))
    backend.control.answer(HISTORY, { status: 500 })
    release()
    await vi.advanceTimersByTimeAsync(3 * TimeMs.SECOND)
    await expectSame(99)
  })

  it('takes nobody away who has read an older part to its end', async () => {
    const { backend, manager, read, lose } = await openAndLoad(startBackend(), 'long-march')
    await manager.open(backend.data.messages.get('long-march')[20]!.messageId)
    lose(1)
    await vi.waitFor(() => expect(read()).toHaveLength(121))
    await vi.advanceTimersByTimeAsync(TimeMs.SECOND)
    expect(read()).toHaveLength(121)
  })

  it('takes nobody away who reads on towards newer ones before the app has caught up', async () => {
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

  it('stays there when the answer to an earlier question comes later', async () => {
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

  it('is there though a jump elsewhere has come between and failed', async () => {
    vi.spyOn(console, 'error').mockReturnValue()
    const { backend, manager, lose, expectSame } = await openAndLoad()
    const release = await keepAnswersBack(() => lose(1))
    backend.control.answer(HISTORY, { status: 500 })
    await expect(manager.jumpToPresent()).rejects.toThrow()
    release()
    await expectSame()
  })

  it('does not take the place of a part to which somebody has jumped meanwhile', async () => {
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
    const { backend, load, bruno, expectSame } = await open()
    bruno.say('from tomorrow')
    Object.assign(backend.data.messages.get('ada-bruno').at(-1)!, { sentAt: Date.now() + TimeMs.DAY })
    bruno.say('from today')
    await load()
    await expectSame()
  })
})

it('the first message of a club’s owner shows who they are, and costs one question', async () => {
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

  it('are dropped when they come after a jump elsewhere', async () => {
    const { backend, manager, read } = await openLongMarch()
    const release = await keepAnswersBack(() => manager.loadMore('up'))
    const known = backend.data.messages.get('long-march')
    await manager.open(known[5000]!.messageId)
    await manager.loadMore('up')
    release()
    await vi.advanceTimersByTimeAsync(TimeMs.SECOND)
    expect(read()).toEqual(known.slice(4902, 5051).map(({ content }) => content))
  })

  it('leave no hole when the app has caught up before they come', async () => {
    const { manager, bruno, lose, expectSame } = await openLongMarch()
    bruno.say('heard', 5)
    await expectSame(104)
    const release = await keepAnswersBack(() => manager.loadMore('up'))
    lose(1)
    await expectSame(99)
    release()
    await expectSame(148)
  })

  it('leave no hole when the app catches up while they are put into the list', async () => {
    const { manager, read, lose, expectSame } = await openLongMarch()
    const release = await keepAnswersBack(() => lose(1))
    const loading = manager.loadMore('up')
    await vi.waitFor(() => expect(read().length).toBeGreaterThan(99), { interval: 1 })
    release()
    await loading
    await expectSame(148)
  })

  it('are not asked for again and again while others write and a full list loses its first ones', async () => {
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

  it('come though a jump elsewhere has failed meanwhile', async () => {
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

it('newer messages take nothing away when the app has caught up before they come', async () => {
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

describe('what one writes', () => {
  beforeEach(() => void vi.spyOn(console, 'error').mockReturnValue())
  const NOTE = 'MESSAGE_COULD_NOT_BE_DELIVERED'

  it('is there at once, and once, even if the answer is lost', async () => {
    const { backend, write, readUnsent, expectSame } = await openAndLoad()
    backend.control.answer(SEND, { status: 504, isDone: true })
    const sent = write('Hello')
    expect(readUnsent()).toEqual(['Hello'])
    expect(await sent).toBe(true)
    await expectSame()
    expect(readUnsent()).toEqual([])
    await vi.advanceTimersByTimeAsync(4 * TimeMs.SECOND)
    expect(backend.control.getReceived(SEND)).toHaveLength(1)
  })

  it('keeps its order when the backend stumbles, also behind what had failed before', async () => {
    const { backend, write, read, expectSame } = await openAndLoad()
    backend.control.answer(SEND, { status: 500, times: 3 })
    const first = write('first')
    await vi.advanceTimersByTimeAsync(4 * TimeMs.SECOND)
    expect(await first).toBe(false)
    const others = [write('second'), write('third')]
    await vi.waitFor(() => expect(backend.control.getReceived(SEND)).toHaveLength(3))
    announceNetworkReturn()
    await vi.advanceTimersByTimeAsync(4 * TimeMs.SECOND)
    expect(await Promise.all(others)).toEqual([true, true])
    await expectSame()
    expect(read().slice(-3)).toEqual(['first', 'second', 'third'])

    backend.control.answer(SEND, { status: 500 })
    const last = [write('fourth'), write('fifth')]
    await vi.advanceTimersByTimeAsync(4 * TimeMs.SECOND)
    expect(await Promise.all(last)).toEqual([true, true])
    await expectSame()
    expect(read().slice(-2)).toEqual(['fourth', 'fifth'])
  })

  it('has one note, which stays still while the app tries again, and can be dismissed for good', async () => {
    const { backend, manager, write, readUnsent } = await openAndLoad()
    const countTries = () => backend.control.getReceived(SEND).length
    const letAppTry = async () => {
      const tries = countTries()
      announceNetworkReturn()
      await vi.waitFor(() => expect(countTries()).toBeGreaterThan(tries))
    }
    const letFail = () => vi.advanceTimersByTimeAsync(4 * TimeMs.SECOND)
    const expectNote = () => vi.waitFor(() => expect(readUnsent()).toEqual(['Hello', NOTE]))
    backend.control.answer(SEND, { status: 500, times: 100 })
    void write('Hello')
    await letFail()
    await expectNote()
    const [message] = manager.store.get().unsent

    const onChange = vi.fn()
    const stop = manager.store.subscribe(onChange)
    await letAppTry()
    await letFail()
    expect(onChange).not.toHaveBeenCalled()
    stop()

    await letAppTry()
    void manager.sendAgain(message!.id)
    expect(readUnsent()).toEqual(['Hello'])
    await letFail()
    await expectNote()

    manager.store.changeNow({ remove: manager.store.get().unsent[1]!.id })
    await letAppTry()
    await letFail()
    expect(readUnsent()).toEqual(['Hello'])

    await letAppTry()
    await manager.delete(message!)
    const tries = countTries()
    await letFail()
    expect(countTries()).toBe(tries)
  })

  it('does not wait for ever behind a message without an answer, which can be sent again', async () => {
    const { backend, manager, write, readUnsent, expectSame } = await openAndLoad()
    backend.control.answer(SEND, { never: true })
    const sent = [write('stuck'), write('next')]
    await vi.advanceTimersByTimeAsync(21 * TimeMs.SECOND)
    expect(await Promise.all(sent)).toEqual([false, true])
    expect(readUnsent()).toEqual(['stuck', NOTE])
    await manager.sendAgain(manager.store.get().unsent[0]!.id)
    await expectSame()
    expect(readUnsent()).toEqual([])
  })

  it('is delivered when it turns up later', async () => {
    const { backend, write, readUnsent, expectSame } = await openAndLoad()
    const answer = backend.control.hold(SEND)
    const sent = write('slow')
    await vi.advanceTimersByTimeAsync(21 * TimeMs.SECOND)
    expect(await sent).toBe(false)
    backend.control.disturbConnections({ isSilent: true })
    answer()
    await vi.waitFor(() => expect(readUnsent()).toEqual([]))
    await expectSame()
  })

  it('loses its note when a page that was on its way shows that it has arrived', async () => {
    const { backend, manager, write, readUnsent, expectSame } = await openAndLoad()
    backend.control.disturbConnections({ isSilent: true })
    backend.control.answer(SEND, { status: 504, isDone: true, times: 2 })
    const answer = backend.control.hold(HISTORY)
    const caughtUp = manager.catchUp()
    const sent = write('Hello')
    await vi.advanceTimersByTimeAsync(4 * TimeMs.SECOND)
    expect(await sent).toBe(false)
    expect(readUnsent()).toEqual(['Hello', NOTE])
    answer()
    await caughtUp
    await expectSame()
    expect(readUnsent()).toEqual([])
  })

  it('goes by itself, in the same order, when the network is back', async () => {
    const { write, read, readUnsent, expectSame } = await openAndLoad()
    const comeBack = goOffline()
    expect(await Promise.all([write('first'), write('second')])).toEqual([false, false])
    expect(readUnsent()).toEqual(['first', NOTE, 'second', NOTE])
    void write('third')
    comeBack()
    await vi.waitFor(() => expect(readUnsent()).toEqual([]))
    await expectSame()
    expect(read().slice(-3)).toEqual(['first', 'second', 'third'])
  })

  it('goes by itself when it was lost with the connection, though the device knows of nothing', async () => {
    const { backend, write, readUnsent, expectSame } = await openAndLoad()
    const fail = backend.control.hold(SEND, { status: 504 })
    const sent = write('Good night')
    await vi.waitFor(() => expect(backend.control.getReceived(SEND)).toHaveLength(1))
    backend.control.disturbConnections({ close: true })
    await vi.waitFor(() => expect(backend.control.getReceived(HISTORY)).toHaveLength(2))
    fail()
    await vi.advanceTimersByTimeAsync(4 * TimeMs.SECOND)
    expect(await sent).toBe(true)
    await expectSame()
    expect(readUnsent()).toEqual([])
  })

  it('goes by itself when the conversation opens again', async () => {
    const { backend, manager, write, readUnsent, expectSame } = await openAndLoad()
    backend.control.answer(SEND, { status: 504, times: 2 })
    const sent = write('Wait')
    await vi.advanceTimersByTimeAsync(4 * TimeMs.SECOND)
    expect(await sent).toBe(false)
    manager.close()
    await manager.open()
    await vi.waitFor(() => expect(readUnsent()).toEqual([]))
    await expectSame()
  })

  it('goes at a later try, too, when it is from before the app was closed', async () => {
    const { backend, send, expectSame, read } = await openAndLoad()
    UnsentMessageStore.keep('ada-bruno', createMarkdownMessage('Kept', ADA, { markdown: 'Kept' }))
    const kept = UnsentMessageStore.find('ada-bruno', ADA.id).at(-1)
    backend.control.answer(SEND, { status: 500, times: 2 })
    const sent = send(kept!)
    await vi.advanceTimersByTimeAsync(4 * TimeMs.SECOND)
    expect(await sent).toBe(false)
    announceNetworkReturn()
    await vi.waitFor(() => expect(read()).toContain('Kept'))
    await expectSame()
  })

  it('stays here with a note when the backend refuses it', async () => {
    const { backend, manager, write, readUnsent } = await openAndLoad()
    expect(await write('long '.repeat(500))).toBe(false)
    await manager.catchUp()
    expect(readUnsent()).toEqual(['long '.repeat(500), NOTE])
    expect(backend.control.getReceived(SEND)).toHaveLength(1)
  })

  it('gives way to a note when moderation removes it at once', async () => {
    const { backend, manager, write, readUnsent } = await openAndLoad()
    await write('Rude')
    const { messageId } = backend.data.messages.get('ada-bruno').at(-1)!
    backend.data.realtime.publish(topicsOfChannel('ada-bruno').topicId, PushJsonAction.MODERATION, {
      chatv2MessageId: messageId,
      moderationStatus: 'flagged',
    })
    await vi.waitFor(() =>
      expect(manager.store.get().messages.at(-1)!.metadata.noteKey).toBe('MESSAGE_REMOVED'),
    )
    expect(readUnsent()).toEqual([])
  })
})
