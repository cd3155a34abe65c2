import { screen, waitFor } from '@testing-library/react'
import { MemoryRouter } from 'react-router'
import { expect, it, vi } from 'vitest'
import '@/clubs/card/ClubPreviewCard'
import { ConnectedToGateway } from '@/core/realtime/ConnectedToGateway.testing'
import { sendMutation } from '../../../backend/graphql/sendMutation'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { signIn, startBackend } from '../../../testing/startBackend'
import { untilSubscribed } from '../../../testing/untilSubscribed'
import { MyGroupsSection } from './MyGroupsSection'

function open(as: string, arrange: (backend: ReturnType<typeof startBackend>) => void = () => {}) {
  const backend = startBackend()
  signIn(backend, as)
  arrange(backend)
  return renderWithBackend(
    <MemoryRouter>
      <ConnectedToGateway>
        <MyGroupsSection />
      </ConnectedToGateway>
    </MemoryRouter>,
    backend,
  )
}

const findCard = (name: string) => screen.findByRole('button', { name })

it('shows only the game’s groups, and keeps up when the player joins or leaves one on another device', async () => {
  const { backend } = open('quirin')
  await findCard('Ember Watch')
  await findCard('Moonlit Trackers')
  await untilSubscribed(backend, 'user-quirin')
  await untilSubscribed(backend, 'club-moonlit-trackers')
  await sendMutation(backend, 'quirin', 'joinClub', { clubId: 'museum-mile' })
  await sendMutation(backend, 'quirin', 'joinClub', { clubId: 'grimhollow-lodge' })
  await findCard('Grimhollow Lodge')
  expect(screen.queryByText('Museum Mile')).toBeNull()
  await sendMutation(backend, 'quirin', 'leaveClub', { clubId: 'moonlit-trackers' })
  await waitFor(() => expect(screen.queryByText('Moonlit Trackers')).toBeNull())
})

it('shows nothing without such groups, but says so when they could not be loaded', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const { backend, user } = open('bruno', ({ control }) =>
    control.answer('MyGroupsSection_Query', { status: 500 }),
  )
  await user.click(await screen.findByRole('button', { name: 'Reload' }))
  await waitFor(() => expect(backend.control.getReceived('MyGroupsSection_Query')).toHaveLength(2))
  await waitFor(() => expect(document.body.textContent).toBe(''))
})
