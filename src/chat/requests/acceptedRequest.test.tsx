import { screen, waitFor } from '@testing-library/react'
import { MemoryRouter } from 'react-router'
import { expect, it } from 'vitest'
import { sendMutation } from '../../../backend/graphql/sendMutation'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import DmChannelFetcher from '../conversation/DmChannelFetcher'
import MessagesPageMainContent from '../page/MessagesPageMainContent'

it('people who accept can write at once, and find the conversation at the top, even without a push', async () => {
  const backend = startBackend()
  await sendMutation(backend, 'pilar', 'createMessageRequest', { recipientId: 'ada' })
  backend.control.say('pilar', 'pilar-ada', 'Hello')
  const { user } = renderWithBackend(
    <MemoryRouter>
      <section aria-label="List">
        <MessagesPageMainContent />
      </section>
      <DmChannelFetcher channelId="pilar-ada" close={() => {}} />
    </MemoryRouter>,
    backend,
  )
  const list = screen.getByRole('region', { name: 'List' })
  await waitFor(() => expect(list.textContent).toMatch(/^Message Requests.*Bruno Okafor/))
  await screen.findByText('Hello')
  expect(screen.queryByRole('textbox', { name: /^Message/ })).toBeNull()

  await user.click(screen.getByRole('button', { name: 'Accept' }))
  const field = await screen.findByRole('textbox', { name: 'Message Pilar Ortega' })
  expect(document.activeElement!.contains(field)).toBe(true)
  expect(document.activeElement).not.toBe(document.body)
  await waitFor(() => expect(list.textContent).toMatch(/^Pilar Ortega@pilar.*Bruno Okafor/))
})
