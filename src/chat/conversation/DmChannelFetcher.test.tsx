import { screen, waitFor } from '@testing-library/react'
import { useState } from 'react'
import { MemoryRouter } from 'react-router'
import { expect, it, vi } from 'vitest'
import { announceNetworkRecovery } from '@/core/http/networkRecoveries'
import { ConnectedToGateway } from '@/core/realtime/ConnectedToGateway.testing'
import { sendMutation } from '../../../backend/graphql/sendMutation'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { untilSubscribed } from '../../../testing/untilSubscribed'
import { createMarkdownMessage } from '../core/message/chatMessageBuilders'
import { UnsentMessageStore } from '../core/sending/UnsentMessageStore'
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

it('a message that could not be delivered no longer goes to somebody who has been blocked since', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const sender = { id: 'ada', username: 'Ada' }
  UnsentMessageStore.keep('ada-bruno', createMarkdownMessage('Come over', sender, { markdown: 'Come over' }))
  const backend = startBackend()
  backend.control.answer('SendDirectMessageMutation', { status: 503, times: 100 })
  const { user } = renderWithBackend(
    <MemoryRouter>
      <DmChannelFetcher channelId="ada-bruno" close={() => {}} />
    </MemoryRouter>,
    backend,
  )
  await screen.findByText(/hasn't been delivered/, {}, { timeout: 5000 })
  await user.click(screen.getByRole('button', { name: 'Settings' }))
  await user.click(await screen.findByRole('button', { name: 'Block Bruno Okafor' }))
  await user.click(await screen.findByRole('button', { name: 'Block' }))
  await screen.findByRole('button', { name: 'Unblock Bruno Okafor' })

  const countTries = () => backend.control.getReceived('SendDirectMessageMutation').length
  const tries = countTries()
  announceNetworkRecovery()
  await waitFor(() => expect(UnsentMessageStore.find('ada-bruno', 'ada')).toEqual([]))
  expect(countTries()).toBe(tries)
})
