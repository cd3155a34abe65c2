import { screen } from '@testing-library/react'
import { useState } from 'react'
import { MemoryRouter } from 'react-router'
import { it } from 'vitest'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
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

it('whoever comes from the list can write before anything is loaded', async () => {
  const backend = startBackend()
  backend.control.answer('DmChannelFetcher_Query', { never: true })
  const { user } = renderWithBackend(<Messages />, backend)
  await screen.findByText('Bruno Okafor')
  await user.click(screen.getByText('Open'))
  await screen.findByRole('textbox', { name: 'Message Bruno Okafor' })
})
