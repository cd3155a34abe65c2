import { act, screen } from '@testing-library/react'
import { afterEach, expect, it, vi } from 'vitest'
import { renderWithBackend } from '../../../../testing/renderWithBackend'
import { simulateViewport } from '../../../../testing/simulateViewport'
import { ChatMessageType } from '../../core/message/ChatMessageType'
import { ReceivedMessage } from '../ReceivedMessage.testing'

const bringIntoView = simulateViewport()
afterEach(() => vi.useRealTimers())

const inSeconds = (seconds: number) => String(Math.floor(Date.now() / 1000) + seconds)
const ask = (obrinthRequestId: string, obrinthExpiryTimeUnix: unknown = inSeconds(60)) => ({
  messageType: ChatMessageType.OBRINTH_HATCH_REQUEST,
  metadata: { obrinthRequestId, obrinthPhotoId: 'creatures/Pip', obrinthExpiryTimeUnix },
})
const QUERY = 'MessageListItemObrinthHatchRequest_Query'

it.each([
  ['No thanks', 'Declined'],
  ['Accept', 'Accepted'],
])('“%s” answers a request, wherever it shows', async (name, state) => {
  const { user, container } = renderWithBackend(
    <>
      <ReceivedMessage {...ask('hatch-Pip')} />
      <ReceivedMessage {...ask('hatch-Pip')} />
    </>,
  )
  expect(container.textContent).toContain('Greta Novak sent Ada Fernsby a Hatch-a-Kiplet request.')
  await bringIntoView()
  const buttons = await screen.findAllByRole('button', { name })
  await user.click(buttons[0]!)
  expect(await screen.findAllByRole('button', { name: state })).toHaveLength(2)
  expect(screen.queryByRole('button', { name })).toBeNull()
  // Whoever can't see the screen hears the answer, and goes on from there.
  expect(document.activeElement!.textContent).toBe(state)
})

it.each([
  ['that is gone', 'hatch-Nobody', undefined, 'This request is no longer available.'],
  ['without a readable time', 'hatch-Pia', 'soon', 'Accepted'],
])('a request %s shows what the backend says', async (_, id, expiry, text) => {
  renderWithBackend(<ReceivedMessage {...ask(id, expiry)} />)
  await bringIntoView()
  expect(await screen.findByText(text)).toBeTruthy()
})

it.each([
  ['whose time is up', inSeconds(-1)],
  ['without a time', undefined],
  ['whose time is null', null],
])('a request %s has expired', async (_, obrinthExpiryTimeUnix) => {
  const { backend } = renderWithBackend(
    <ReceivedMessage
      messageType={ChatMessageType.OBRINTH_HATCH_REQUEST}
      metadata={{ obrinthRequestId: 'hatch-Pia', obrinthExpiryTimeUnix }}
    />,
  )
  expect(await screen.findByRole('button', { name: 'Expired' })).toBeTruthy()
  expect(backend.control.getReceived(QUERY)).toEqual([])
})

it('a request expires by itself when its time comes', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true })
  renderWithBackend(<ReceivedMessage {...ask('hatch-Pip')} />)
  await bringIntoView()
  await screen.findByRole('button', { name: 'Accept' })
  await act(() => vi.advanceTimersByTimeAsync(61_000))
  expect(screen.getByRole('button', { name: 'Expired' })).toBeTruthy()
})

it('after an answer that was lost, the request shows its real state', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const { user, backend } = renderWithBackend(<ReceivedMessage {...ask('hatch-Pip')} />)
  await bringIntoView()
  backend.control.answer('AcceptObrinthHatchRequestMutation', { status: 504, isDone: true })
  await user.click(await screen.findByRole('button', { name: 'Accept' }))
  expect(await screen.findByRole('button', { name: 'Accepted' })).toBeTruthy()
})

it('the person who has asked sees no buttons', () => {
  renderWithBackend(<ReceivedMessage {...ask('hatch-Pip')} senderId="ada" />)
  expect(screen.getByRole('button', { name: 'Open photo' })).toBeTruthy()
  expect(screen.queryByRole('button', { name: 'Accept' })).toBeNull()
})

it.each([
  ['https://obrinth.example/hatch', 'greta', 'https://obrinth.example/hatch'],
  ['https://obrinth.example/hatch', 'ada', undefined],
  ['javascript:alert(1)', 'greta', undefined],
  [undefined, 'greta', undefined],
  [{ href: 'https://obrinth.example' }, 'greta', undefined],
] as const)('the link %j from %s leads to %s', (obrinthHatchDeepLink, senderId, href) => {
  const { container } = renderWithBackend(
    <ReceivedMessage
      messageType={ChatMessageType.OBRINTH_HATCH_REQUEST_ACCEPTED}
      metadata={{ obrinthKipletName: 'Pip', obrinthHatchDeepLink }}
      senderId={senderId}
    />,
  )
  expect(container.textContent).toContain('a Hatch-a-Kiplet link for Pip.')
  expect(screen.queryByRole<HTMLAnchorElement>('link')?.href).toBe(href)
})
