import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { DEFAULT_DISPLAY_ERROR } from '@/core/graphql/graphQLErrors'
import { announceNetworkRecovery } from '@/core/http/networkRecoveries'
import { PushJsonAction } from '@/core/realtime/PushJsonAction'
import { TimeMs } from '@/core/time/TimeMs'
import { topicsOfChannel } from '../../../../backend/chat/topicsOfChannel'
import { goOffline } from '../../../../testing/goOffline'
import { createMarkdownMessage } from '../message/chatMessageBuilders'
import { ADA, openAndLoad, openConversation } from '../openConversation.testing'
import { UnsentMessageStore } from './UnsentMessageStore'

const HISTORY = 'fetchMessagesFromChatv2_Query'
const SEND = 'SendDirectMessageMutation'
const PHOTO = { type: 'image/png', url: 'data:image/png;base64,' }

beforeEach(() => {
  UnsentMessageStore.clear()
  vi.useFakeTimers({ shouldAdvanceTime: true })
  vi.spyOn(console, 'info').mockReturnValue()
  vi.spyOn(console, 'error').mockReturnValue()
})
afterEach(() => vi.useRealTimers())

describe('what somebody writes', () => {
  const NOTE = 'MESSAGE_COULD_NOT_BE_DELIVERED'

  it('shows at once, and only once, even if the answer is lost', async () => {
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

  it('keeps its order when the backend stumbles, even after earlier failures', async () => {
    const { backend, write, read, expectSame } = await openAndLoad()
    backend.control.answer(SEND, { status: 500, times: 3 })
    const first = write('first')
    await vi.advanceTimersByTimeAsync(4 * TimeMs.SECOND)
    expect(await first).toBe(false)
    const others = [write('second'), write('third')]
    await vi.waitFor(() => expect(backend.control.getReceived(SEND)).toHaveLength(3))
    announceNetworkRecovery()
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

  it('has one note, which stays as it is while the app tries again, and can be dismissed for good', async () => {
    const { backend, manager, write, readUnsent } = await openAndLoad()
    const countTries = () => backend.control.getReceived(SEND).length
    const letAppTry = async () => {
      const tries = countTries()
      announceNetworkRecovery()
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
    void manager.outbox.resend(message!.id)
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

  it('is deleted for everybody if it arrives after its deletion, even if the backend fails at first', async () => {
    const { backend, manager, write, read, expectSame } = await openAndLoad()
    const send = backend.control.hold(SEND)
    const sent = write('Oops')
    await vi.waitFor(() => expect(backend.control.getReceived(SEND)).toHaveLength(1))
    await manager.delete(manager.store.get().unsent[0]!)
    backend.control.answer('DeleteMessageMutation', { status: 500 })
    send()
    await sent
    await vi.waitFor(() => expect(backend.control.getReceived(HISTORY)).toHaveLength(4))
    await vi.advanceTimersByTimeAsync(TimeMs.SECOND)
    announceNetworkRecovery()
    await expectSame()
    expect(read()).not.toContain('Oops')
  })

  it('is deleted for everybody if only the answer was lost, even if its author has left the conversation', async () => {
    const { backend, manager, send, bruno, readUnsent } = await openAndLoad()
    backend.control.disturbConnections({ isSilent: true })
    backend.control.answer(SEND, { status: 504, isDone: true, times: 2 })
    // It was written without a network, and others have written a lot since.
    bruno.say('Where are you?', 60)
    const message = createMarkdownMessage('Oops', ADA, { markdown: 'Oops' })
    const sent = send({ ...message, sentAt: Date.now() - TimeMs.MINUTE })
    await vi.advanceTimersByTimeAsync(4 * TimeMs.SECOND)
    expect(await sent).toBe(false)
    expect(readUnsent()).toEqual(['Oops', NOTE])
    backend.control.answer(HISTORY, { status: 503 })
    await manager.delete(manager.store.get().unsent[0]!)
    manager.close()
    const getNewest = () => backend.data.messages.get('ada-bruno').at(-1)?.content
    await vi.waitFor(() => expect(backend.control.getReceived(HISTORY)).toHaveLength(2))
    expect(getNewest()).toBe('Oops')
    await vi.advanceTimersByTimeAsync(TimeMs.SECOND)
    announceNetworkRecovery()
    await vi.waitFor(() => expect(getNewest()).not.toBe('Oops'))
  })

  it('is deleted for everybody at the next start if the app was closed before there was a network', async () => {
    const { backend, manager, write } = await openAndLoad()
    backend.control.disturbConnections({ isSilent: true })
    backend.control.answer(SEND, { status: 504, isDone: true, times: 2 })
    void write('Oops')
    await vi.advanceTimersByTimeAsync(4 * TimeMs.SECOND)
    backend.control.answer(HISTORY, { status: 503 })
    await manager.delete(manager.store.get().unsent[0]!)
    await vi.waitFor(() => expect(backend.control.getReceived(HISTORY)).toHaveLength(2))
    const next = await openConversation(backend)
    await next.manager.outbox.resume(ADA.id, next.publish)
    await vi.waitFor(() => expect(backend.data.messages.get('ada-bruno').at(-1)?.content).not.toBe('Oops'))
    await vi.waitFor(() => expect(UnsentMessageStore.findAll(ADA.id)).toEqual([]))
  })

  it('does not wait for ever for an earlier message without an answer, which can be sent again', async () => {
    const { backend, manager, write, readUnsent, expectSame } = await openAndLoad()
    backend.control.answer(SEND, { never: true })
    const sent = [write('stuck'), write('next')]
    await vi.advanceTimersByTimeAsync(10 * TimeMs.SECOND)
    // Somebody who goes elsewhere and comes back is no sign of a better network.
    await manager.open()
    await vi.advanceTimersByTimeAsync(11 * TimeMs.SECOND)
    expect(await Promise.all(sent)).toEqual([false, true])
    expect(readUnsent()).toEqual(['stuck', NOTE])
    await manager.outbox.resend(manager.store.get().unsent[0]!.id)
    await expectSame()
    expect(readUnsent()).toEqual([])
  })

  it('counts as delivered when it turns up later', async () => {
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

  it('loses its note when a page that was still loading shows that it has arrived', async () => {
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

  it('loses its note when the app comes across it while looking for another message', async () => {
    const { backend, manager, write, readUnsent, expectSame } = await openAndLoad()
    backend.control.disturbConnections({ isSilent: true })
    backend.control.answer(SEND, { status: 504, isDone: true, times: 2 })
    void write('Hello')
    await vi.advanceTimersByTimeAsync(4 * TimeMs.SECOND)
    backend.control.answer(SEND, { status: 500, times: 2 })
    void write('Oops')
    await vi.advanceTimersByTimeAsync(4 * TimeMs.SECOND)
    expect(readUnsent()).toEqual(['Hello', NOTE, 'Oops', NOTE])
    await manager.delete(manager.store.get().unsent[2]!)
    await expectSame()
    expect(readUnsent()).toEqual([])
  })

  it('is sent automatically, in the same order, when the network is back', async () => {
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

  it('is sent after a day without a network only if its author asks for that', async () => {
    const { manager, write, readUnsent, expectSame } = await openAndLoad()
    const comeBack = goOffline()
    await write('On my way')
    vi.setSystemTime(Date.now() + 2 * TimeMs.DAY)
    comeBack()
    await vi.advanceTimersByTimeAsync(4 * TimeMs.SECOND)
    expect(readUnsent()).toEqual(['On my way', NOTE])
    await manager.outbox.resend(manager.store.get().unsent[0]!.id)
    await expectSame()
  })

  it('is sent again automatically when it was lost with the connection, even if the device noticed nothing', async () => {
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

  it('is sent again automatically when the conversation opens again', async () => {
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

  it('is also sent at a later try if it is from before the app was closed', async () => {
    const { backend, manager, publish, expectSame, read } = await openAndLoad()
    UnsentMessageStore.keep('ada-bruno', createMarkdownMessage('Kept', ADA, { markdown: 'Kept' }))
    backend.control.answer(SEND, { status: 500, times: 2 })
    await manager.outbox.resume(ADA.id, publish)
    await vi.advanceTimersByTimeAsync(4 * TimeMs.SECOND)
    expect(backend.control.getReceived(SEND)).toHaveLength(2)
    announceNetworkRecovery()
    await vi.waitFor(() => expect(read()).toContain('Kept'))
    await expectSame()
  })

  it('waits for its author after the app was closed if it is a day old, or if the device has lost its photo', async () => {
    const { backend, manager, publish, readUnsent } = await openAndLoad()
    const message = createMarkdownMessage('On my way', ADA, {})
    UnsentMessageStore.keep('ada-bruno', { ...message, sentAt: Date.now() - 2 * TimeMs.DAY })
    UnsentMessageStore.keep('ada-bruno', createMarkdownMessage('Look', ADA, {}, [PHOTO]))
    await manager.outbox.resume(ADA.id, publish)
    const expected = ['On my way', NOTE, 'Look', 'YOUR_MESSAGE_CANNOT_BE_SENT']
    await vi.waitFor(() => expect(readUnsent()).toEqual(expected))
    announceNetworkRecovery()
    await vi.advanceTimersByTimeAsync(4 * TimeMs.SECOND)
    expect(readUnsent()).toEqual(expected)
    expect(backend.control.getReceived(SEND)).toEqual([])
  })

  it('counts as delivered days after the app was closed if only its answer was lost, however much others have written since', async () => {
    const { backend, manager, publish, bruno, readUnsent } = await openAndLoad()
    backend.control.disturbConnections({ isSilent: true })
    const message = createMarkdownMessage('On my way', ADA, { markdown: 'On my way' })
    await publish(message, [])
    bruno.say('Where are you?', 120)
    UnsentMessageStore.keep('ada-bruno', message)
    vi.setSystemTime(Date.now() + 2 * TimeMs.DAY)
    await manager.outbox.resume(ADA.id, publish)
    expect(readUnsent()).toEqual(['On my way', NOTE])
    await vi.waitFor(() => expect(readUnsent()).toEqual([]))
  })

  it('is not uploaded a second time while its photo is still on its way, unless that may be lost', async () => {
    const { manager } = await openAndLoad()
    const failures: ((failure: unknown) => void)[] = []
    const publish = vi.fn(() => new Promise<string>((_, reject) => failures.push(reject)))
    void manager.outbox.send(createMarkdownMessage('', ADA, {}, [PHOTO]), publish)
    const reconnect = async () => {
      announceNetworkRecovery()
      await vi.advanceTimersByTimeAsync(3 * TimeMs.MINUTE)
    }
    for (let times = 0; times < 3; times++) await reconnect()
    expect(publish).toHaveBeenCalledTimes(1)
    document.dispatchEvent(new Event('visibilitychange'))
    await reconnect()
    expect(publish).toHaveBeenCalledTimes(2)
    window.dispatchEvent(new Event('online'))
    await reconnect()
    expect(publish).toHaveBeenCalledTimes(3)
    // The first one fails only now, while the latest is still running.
    failures[0]!(DEFAULT_DISPLAY_ERROR)
    await reconnect()
    expect(publish).toHaveBeenCalledTimes(3)
  })

  it('stays here with a note when the backend refuses it, so that nobody keeps waiting for it', async () => {
    const { backend, manager, write, readUnsent } = await openAndLoad()
    const text = 'long '.repeat(500)
    const comeBack = goOffline()
    await write(text)
    expect(readUnsent()).toEqual([text, NOTE])
    comeBack()
    await vi.waitFor(() => expect(readUnsent()).toEqual([text, 'YOUR_MESSAGE_CANNOT_BE_SENT']))
    await manager.catchUp()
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
