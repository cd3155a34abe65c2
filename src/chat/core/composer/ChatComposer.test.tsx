import { act, cleanup, fireEvent, screen, waitFor } from '@testing-library/react'
import { type ReactNode, useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { beforeEach, expect, it, vi } from 'vitest'
import { DraftStore } from '@/core/storage/DraftStore'
import { ToastContext } from '@/ui/toasts/ToastContext'
import { renderWithBackend } from '../../../../testing/renderWithBackend'
import { startBackend } from '../../../../testing/startBackend'
import { type Chat, ChatContext } from '../ChatContext'
import { ChatManager } from '../history/ChatManager'
import type { ChatMessage, MentionedUser } from '../message/ChatMessage'
import { ChatComposer } from './ChatComposer'
import { useChatInput } from './ChatInputContext'
import { type Draft, getDraft } from './Draft'
import { editorSchema } from './editor/editorSchema'

const CHANNEL = { id: 'ada-bruno' }
const ADA = { id: 'ada', username: 'Ada Fernsby' }

const showErrorToast = vi.fn()
const publishMessage = vi.fn(async (_message: ChatMessage, _files: readonly File[]) => '1')
let manager: ChatManager
let draft: Draft

interface Props {
  isOpen?: boolean
  rateLimitMs?: number
  children?: ReactNode
}

function Conversation({ isOpen = true, rateLimitMs, children }: Props) {
  const environment = useRelayEnvironment()
  const [chat] = useState((): Chat => {
    manager = new ChatManager(environment, CHANNEL)
    draft = getDraft(environment, CHANNEL.id, ADA.id)
    return {
      channelId: CHANNEL.id,
      user: ADA,
      manager,
      send: (message, publish) => manager.outbox.send(message, publish),
      showNewest: async () => {},
    }
  })
  return (
    <ToastContext value={{ showErrorToast } as never}>
      <ChatContext value={chat}>
        {isOpen && (
          <ChatComposer placeholder="Say it" publishMessage={publishMessage} rateLimitMs={rateLimitMs}>
            {children}
          </ChatComposer>
        )}
      </ChatContext>
    </ToastContext>
  )
}

const field = () => screen.findByRole('textbox', { name: 'Say it' })
const getTexts = () => {
  const { messages, unsent } = manager.store.get()
  return [...messages, ...unsent].map(({ messageType, content }) => `${messageType}: ${content}`)
}
const write = (text: string, ...mentions: MentionedUser[]) =>
  act(() => {
    const pieces = mentions.map((record) => editorSchema.node('mention', { record }))
    const line = [...(text ? [editorSchema.text(text)] : []), ...pieces]
    draft.write(editorSchema.node('doc', null, editorSchema.node('paragraph', null, line)))
  })

async function open(props: Props = {}, backend = startBackend()) {
  const { user, rerender } = renderWithBackend(<Conversation {...props} />, backend)
  await waitFor(async () => expect((await field()).matches('[contenteditable]')).toBe(true))
  const press = (name: string) => user.click(screen.getByRole('button', { name }))
  return { backend, press, rerender }
}

/** Loads the conversation, and starts editing Ada's last message. */
async function edit() {
  await manager.open()
  const message = manager.store.get().messages.findLast(({ sender }) => sender.id === ADA.id)!
  act(() => draft.edit(message))
  return message
}
const EDIT_FAILURE = { errors: [{ message: 'No', extensions: { display: false } }] }

/** Ada has changed her last message to "Changed". That fails when `fail` is called. */
async function openWithLateFailure() {
  const { press, backend } = await open()
  const message = await edit()
  const fail = backend.control.hold('EditMessageMutation', EDIT_FAILURE)
  write('Changed')
  await press('Save')
  return { press, message, fail }
}
const getMessage = ({ id }: ChatMessage) => manager.store.find(id)!

beforeEach(() => {
  DraftStore.clear()
  vi.clearAllMocks()
  vi.spyOn(console, 'error').mockReturnValue()
  vi.stubGlobal(
    'Image',
    /** This browser loads no pictures. */
    class {
      naturalWidth = 3
      naturalHeight = 2
      onload = () => {}
      onerror = () => {}
      set src(url: string) {
        queueMicrotask(() => (url.endsWith(btoa('damaged')) ? this.onerror() : this.onload()))
      }
    },
  )
})

it('a message shows in the list at once; one that follows within a second waits in the field', async () => {
  const { press } = await open()
  write('Shall we go?')
  await press('Send')
  expect(getTexts()).toEqual(['markdown: Shall we go?'])
  write('Now?')
  await press('Send')
  expect(getTexts()).toHaveLength(1)
  expect((await field()).textContent).toBe('Now?')
  await waitFor(() => expect(publishMessage).toHaveBeenCalledOnce())
  expect(publishMessage.mock.lastCall![0].metadata.markdown).toBe('Shall we go?')
})

it.each([
  [
    'a text for somebody who has blocked the writer',
    ['Hi ', { id: 'eve', username: 'eve', amIBlocked: true }],
    'local-error-message: Hi @eve',
    'Hi @eve',
  ],
  ['a command', ['QUILLMAR:love'], 'local-message: Thank you for using Orvenda. We love you, too!', ''],
] as const)('%s is sent to nobody, and the app answers', async (_, [text, ...mentions], answer, left) => {
  const { press } = await open()
  write(text, ...mentions)
  await press('Send')
  await waitFor(() => expect(getTexts()).toEqual([answer]))
  expect(publishMessage).not.toHaveBeenCalled()
  expect((await field()).textContent).toBe(left)
})

it.each([
  ['nothing', '', false],
  ['blanks', '  ', false],
  ['2000 letters', 'x'.repeat(2000), true],
  ['2001 letters', 'x'.repeat(2001), false],
])('decides whether %s can be sent', async (_, text, canBeSent) => {
  await open()
  write(text)
  expect(screen.getByRole<HTMLButtonElement>('button', { name: 'Send' }).disabled).toBe(!canBeSent)
  expect(screen.queryByText('-1') !== null).toBe(text.length > 2000)
})

it('slow mode counts down, even for somebody who comes back', async () => {
  const { press, rerender } = await open({ rateLimitMs: 5000 })
  expect(screen.getByText('Slow mode is enabled')).toBeTruthy()
  write('One')
  await press('Send')
  expect(screen.getByText(/^Slow mode is enabled \(\d\)$/)).toBeTruthy()
  rerender(<Conversation isOpen={false} />)
  rerender(<Conversation rateLimitMs={5000} />)
  expect(screen.getByText(/^Slow mode is enabled \(\d\)$/)).toBeTruthy()
})

it('a message is edited at once, and then what was being written comes back', async () => {
  const { press, backend } = await open()
  write('Not yet')
  const message = await edit()
  expect((await field()).textContent).toBe(message.content)
  write('Changed')
  await press('Save')
  expect((await field()).textContent).toBe('Not yet')
  expect(getMessage(message)).toMatchObject({ content: 'Changed', hasBeenEdited: true })
  await waitFor(() =>
    expect(backend.data.messages.get(CHANNEL.id).find(({ id }) => id === message.id)?.content).toBe(
      'Changed',
    ),
  )
})

it('an edit that fails is undone, and its text is back in the field, even after a look elsewhere', async () => {
  const { press, backend, rerender } = await open()
  write('Not yet')
  const message = await edit()
  backend.control.answer('EditMessageMutation', EDIT_FAILURE)
  write('Changed')
  await press('Save')
  rerender(<Conversation isOpen={false} />)
  await waitFor(() => expect(showErrorToast).toHaveBeenCalledOnce())
  expect(getMessage(message)).toEqual(message)
  rerender(<Conversation />)
  expect((await field()).textContent).toBe('Changed')
  await press('Cancel')
  expect((await field()).textContent).toBe('Not yet')
})

it('an edit that fails while its author writes something else waits until they edit that message again', async () => {
  const { press, message, fail } = await openWithLateFailure()
  write('By the')
  fail()
  await waitFor(() => expect(showErrorToast).toHaveBeenCalledOnce())
  expect((await field()).textContent).toBe('By the')
  act(() => draft.edit(message))
  expect((await field()).textContent).toBe('Changed')
  await press('Cancel')
  act(() => draft.edit(message))
  expect((await field()).textContent).toBe(message.content)
})

it('a message that is deleted can no longer be edited', async () => {
  await open()
  write('Not yet')
  const { id } = await edit()
  act(() => manager.store.changeNow({ remove: id }))
  expect((await field()).textContent).toBe('Not yet')
})

it('an edit whose answer is lost counts if the push gateway has reported it', async () => {
  const { press, message, fail } = await openWithLateFailure()
  manager.store.changeNow({
    id: message.id,
    change: (known) => ({ ...known, metadata: { ...known.metadata, markdown: 'Changed' } }),
  })
  fail()
  // What is sent later waits until that is settled.
  write('Next')
  await press('Send')
  await waitFor(() => expect(publishMessage).toHaveBeenCalledOnce())
  expect(showErrorToast).not.toHaveBeenCalled()
  expect(getMessage(message).content).toBe('Changed')
})

it('a pasted picture goes with the message, and people are told of one that can’t be sent', async () => {
  const { press } = await open()
  const paste = async (type: string, content = 'GIF8') =>
    fireEvent.paste(await field(), {
      clipboardData: { files: [new File([content], 'a', { type })], getData: () => '' },
    })
  await paste('image/svg+xml')
  await paste('image/png', 'damaged')
  const refusal = ['File type not supported. Please try a different one.']
  await waitFor(() => expect(showErrorToast.mock.calls).toEqual([refusal, refusal]))
  await paste('image/png')
  // It is still being read.
  await press('Send')
  await waitFor(() => expect(publishMessage).toHaveBeenCalledOnce())
  const [message, files] = publishMessage.mock.lastCall!
  expect(message.attachments).toMatchObject([{ type: 'image/png', metadata: { width: 3, height: 2 } }])
  expect(files).toHaveLength(1)
})

function FilmButton({ gif }: { gif: Promise<File> }) {
  const { addAttachment } = useChatInput()
  return (
    <button type="button" onClick={() => addAttachment(gif).catch(() => {})}>
      Film
    </button>
  )
}

/** Ada sends a message while its video is still becoming a GIF. */
async function sendVideo(text: string) {
  let finish = (_: File) => {}
  let fail = () => {}
  const gif = new Promise<File>((resolve, reject) => {
    finish = resolve
    fail = reject
  })
  const { press } = await open({ children: <FilmButton gif={gif} /> })
  await press('Film')
  write(text)
  await press('Send')
  const isWaiting = () => screen.getByRole('button', { name: 'Send' }).getAttribute('aria-busy') === 'true'
  expect(isWaiting()).toBe(true)
  return {
    isWaiting,
    fail,
    finish: (content: string) => finish(new File([content], 'a', { type: 'image/gif' })),
  }
}

it('a message waits for its video', async () => {
  const { finish } = await sendVideo('This is the sign')
  finish('GIF8')
  await waitFor(() => expect(publishMessage).toHaveBeenCalledOnce())
  expect(publishMessage.mock.lastCall![1]).toHaveLength(1)
})

it.each([
  ['the failure of its video', 'This is the sign', undefined],
  ['a damaged picture', 'This is the sign', 'damaged'],
  ['a damaged picture without a text', '', 'damaged'],
])('after %s, the message no longer waits, and does not go out', async (_, text, gif) => {
  const { isWaiting, finish, fail } = await sendVideo(text)
  if (gif) finish(gif)
  else fail()
  await waitFor(() => expect(isWaiting()).toBe(false))
  expect(publishMessage).not.toHaveBeenCalled()
  expect((await field()).textContent).toBe(text)
})

it('people who leave while their picture is still being read learn that the message has not gone out', async () => {
  vi.stubGlobal('Image', class {})
  const { press, rerender } = await open()
  const files = [new File(['GIF8'], 'a', { type: 'image/png' })]
  fireEvent.paste(await field(), { clipboardData: { files, getData: () => '' } })
  await press('Send')
  rerender(<Conversation isOpen={false} />)
  expect(showErrorToast.mock.calls).toEqual([['Not sent yet']])
})

it('a draft still mentions somebody after the phone has closed the app', async () => {
  await open()
  write('Hi ', { id: 'eve', username: 'eve' })
  cleanup()
  const { press } = await open()
  expect((await field()).textContent).toBe('Hi @eve')
  await press('Send')
  await waitFor(() => expect(publishMessage).toHaveBeenCalledOnce())
  expect(publishMessage.mock.lastCall![0].metadata.mentions).toMatchObject([{ id: 'eve' }])
})

it('a typed address adds its picture, for as long as it is in the text', async () => {
  const { press } = await open()
  const { fetch } = globalThis
  vi.stubGlobal('fetch', async (input: RequestInfo, init?: RequestInit) =>
    String(input).endsWith('harbour.png')
      ? new Response('GIF8', { headers: { 'Content-Type': 'image/png' } })
      : fetch(input, init),
  )
  write('Look: https://example.org/harbour.png')
  await screen.findByAltText('Photo')
  write('Look:')
  await press('Send')
  await waitFor(() => expect(publishMessage).toHaveBeenCalledOnce())
  expect(publishMessage.mock.lastCall![1]).toEqual([])
})
