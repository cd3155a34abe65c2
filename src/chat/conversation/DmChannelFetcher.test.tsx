import { screen } from '@testing-library/react'
import { useState } from 'react'
import { MemoryRouter } from 'react-router'
import { expect, it } from 'vitest'
import { ConnectedToGateway } from '@/core/realtime/ConnectedToGateway.testing'
import { sendMutation } from '../../../backend/graphql/sendMutation'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { untilSubscribed } from '../../../testing/untilSubscribed'
import { ConversationListener } from '../list/ConversationListener'
import MessagesPageMainContent from '../page/MessagesPageMainContent'
import DmChannelFetcher from './DmChannelFetcher'

function Messages() {
  const [isOpen, setIsOpen] = useState(false)
  return (
    <MemoryRouter>
      <MessagesPageMainContent />
      <button type="button" onClick={() => setIsOpen(true)}>
        Open
      </button>
      {isOpen && <DmChannelFetcher channelId="ada-bruno" close={() => {}} />}
    </MemoryRouter>
  )
}

it('people who come from the list can write before anything is loaded', async () => {
  const backend = startBackend()
  backend.control.answer('DmChannelFetcher_Query', { never: true })
  const { user } = renderWithBackend(<Messages />, backend)
  await screen.findByText('Bruno Okafor')
  await user.click(screen.getByText('Open'))
  await screen.findByRole('textbox', { name: 'Message Bruno Okafor' })
})

it('a group says so when the person has left it on another device, until they are in it again', async () => {
  const { backend } = renderWithBackend(
    <MemoryRouter initialEntries={['/messages/channel/lake-crew']}>
      <ConnectedToGateway>
        <ConversationListener />
        <DmChannelFetcher channelId="lake-crew" close={() => {}} />
      </ConnectedToGateway>
    </MemoryRouter>,
  )
  await screen.findByRole('textbox', { name: 'Message Lake crew' })
  await untilSubscribed(backend)
  backend.control.disturbConnections({ isSilent: true })
  await sendMutation(backend, 'ada', 'leaveGroupDMChannel', { channelId: 'lake-crew' })
  backend.control.disturbConnections({ close: true })
  await screen.findByText('This conversation is no longer available.', {}, { timeout: 4000 })
  expect(screen.queryByRole('textbox')).toBeNull()
  await sendMutation(backend, 'cleo', 'addDMChannelMember', { channelId: 'lake-crew', userIds: ['ada'] })
  await screen.findByText(/^This is the beginning of your conversation with Lake crew/, {}, { timeout: 5000 })
})
