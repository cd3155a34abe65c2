import { fireEvent, screen, waitFor } from '@testing-library/react'
import { afterEach, expect, it, vi } from 'vitest'
import { ToastContext, type Toasts } from '@/ui/toasts/ToastContext'
import { renderWithBackend } from '../../../../../testing/renderWithBackend'
import { type Chat, ChatContext } from '../../ChatContext'
import { ChatActionStickerBtn } from './ChatActionStickerBtn'
import { StickersStore } from './stickers/StickersStore'

const SEND = 'SendStickerMessageMutation'

afterEach(() => StickersStore.clear())

const button = (name: string) => screen.findByRole('button', { name })

function renderInChat(game?: string) {
  const showErrorToast = vi.fn()
  const chat: Chat = {
    channelId: 'ada-bruno',
    user: { id: 'ada', username: 'Ada Fernsby' },
    send: (_, publish) => publish().then(Boolean, () => false),
  }
  const rendered = renderWithBackend(
    <ToastContext value={{ showErrorToast } as Partial<Toasts> as Toasts}>
      <ChatContext value={chat}>
        <ChatActionStickerBtn game={game} />
      </ChatContext>
    </ToastContext>,
  )
  const press = async (name: string) => rendered.user.click(await button(name))
  return { ...rendered, press, showErrorToast }
}

it('sends one sticker at a time, and opens with the collection that was looked at last', async () => {
  const { backend, press } = renderInChat()
  await press('Stickers')
  await screen.findByRole('heading', { name: 'Good Times' })
  await press('Morlets')
  const release = backend.control.hold(SEND)
  await press('Sunny')
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())

  await press('Stickers')
  expect(await button('Proud')).toHaveProperty('disabled', true)
  release()
  await waitFor(async () => expect(await button('Proud')).toHaveProperty('disabled', false))
  expect(backend.data.messages.get('ada-bruno').at(-1)).toMatchObject({
    senderId: 'ada',
    messageType: 'sticker',
    metadata: { stickerName: 'Sunny' },
  })
})

it('offers no stickers from another game, and says when one was refused, but not when it will be sent later', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const { backend, press, showErrorToast } = renderInChat('GRIMH')
  await press('Stickers')
  await button('Hello')
  expect(screen.queryByRole('button', { name: 'Morlets' })).toBeNull()
  backend.control.answer(SEND, { status: 503 })
  backend.control.answer(SEND, { errors: [{ message: 'No', extensions: { display: false } }] })
  await press('Hello')
  await press('Stickers')
  await waitFor(async () => expect(await button('Hello')).toHaveProperty('disabled', false))
  expect(showErrorToast).not.toHaveBeenCalled()
  await press('Hello')
  await waitFor(() =>
    expect(showErrorToast.mock.calls).toEqual([['Failed to send sticker. Please try again later']]),
  )
})

it('shows the name of a sticker whose picture does not load', async () => {
  const { press } = renderInChat()
  await press('Stickers')
  fireEvent.error(await screen.findByRole('img', { name: 'Hello' }))
  expect(screen.getByText('Hello')).toBeTruthy()
})

it('says that there are no stickers when they cannot be loaded', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const { backend, press } = renderInChat()
  backend.control.answer('ChatActionStickerBtn_Query', { status: 500 })
  await press('Stickers')
  await screen.findByText('Stickers cannot be displayed')
})
