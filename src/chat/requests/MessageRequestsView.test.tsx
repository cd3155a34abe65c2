import { screen, waitFor } from '@testing-library/react'
import { MemoryRouter } from 'react-router'
import { expect, it, vi } from 'vitest'
import { ConnectedToGateway } from '@/core/realtime/ConnectedToGateway.testing'
import { ToastProvider } from '@/ui/toasts/ToastProvider'
import { countUnread } from '../../../backend/chat/unread'
import { sendMutation } from '../../../backend/graphql/sendMutation'
import { Address, getAddress } from '../../../testing/Address'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { untilSubscribed } from '../../../testing/untilSubscribed'
import { ConversationListener } from '../list/ConversationListener'
import MessageRequestsView from './MessageRequestsView'

/** Ada gets a request from Pilar, and one from Farid, Pilar and Cleo together. */
async function open() {
  const backend = startBackend()
  await sendMutation(backend, 'pilar', 'createMessageRequest', { recipientId: 'ada' })
  backend.control.say('pilar', 'pilar-ada', 'Hello')
  const userIds = ['ada', 'pilar', 'cleo']
  await sendMutation(backend, 'farid', 'createDMChannel', { name: '', userIds })
  return renderWithBackend(
    <MemoryRouter initialEntries={['/messages/requests']}>
      <ToastProvider>
        <ConnectedToGateway>
          <ConversationListener />
          <MessageRequestsView />
          <Address />
        </ConnectedToGateway>
      </ToastProvider>
    </MemoryRouter>,
    backend,
  )
}
const getRows = () => screen.queryAllByRole('listitem').map(({ textContent }) => textContent)
const expectRows = (...rows: string[]) => waitFor(() => expect(getRows()).toEqual(rows), { timeout: 4000 })
const PILAR = 'Pilar Ortega@pilar'

it('declines one without opening it, and keeps it and says so when that is refused', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const { backend, user } = await open()
  await expectRows('Farid Haddad, Pilar Ortega + 13 members', PILAR)
  const before = countUnread(backend.data, 'ada')
  const decline = () => screen.getByRole('button', { name: 'Decline, Pilar Ortega' })

  backend.control.answer('DeclineMessageRequestMutation', { status: 500 })
  await user.click(decline())
  await screen.findByText('Sorry, something went wrong. Please try again.')
  await waitFor(() => expect(decline().getAttribute('aria-busy')).toBe('false'))
  expect(getRows()).toHaveLength(2)

  await user.click(decline())
  await expectRows('Farid Haddad, Pilar Ortega + 13 members')
  expect(getAddress()).toBe('/messages/requests')
  expect(document.activeElement!.contains(screen.getByRole('list'))).toBe(true)
  expect(document.activeElement).not.toBe(document.body)
  expect(countUnread(backend.data, 'ada')).toBe(before - 1)
  await user.click(screen.getByRole('button', { name: 'Farid Haddad, Pilar Ortega + 1' }))
  expect(getAddress()).toMatch('/messages/channel/')
})

it('shows what arrives, what is answered elsewhere, and what happens without a connection', async () => {
  vi.spyOn(console, 'info').mockReturnValue()
  const { backend } = await open()
  await untilSubscribed(backend)
  await expectRows('Farid Haddad, Pilar Ortega + 13 members', PILAR)
  await sendMutation(backend, 'ada', 'declineMessageRequest', { messageRequestId: 'request-pilar-ada' })
  await expectRows('Farid Haddad, Pilar Ortega + 13 members')

  backend.control.disturbConnections({ isSilent: true })
  await sendMutation(backend, 'farid', 'createMessageRequest', { recipientId: 'ada' })
  backend.control.disturbConnections({ close: true })
  await expectRows('Farid Haddad@farid', 'Farid Haddad, Pilar Ortega + 13 members')
})
