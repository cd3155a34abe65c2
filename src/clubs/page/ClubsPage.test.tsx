import { screen } from '@testing-library/react'
import { MemoryRouter } from 'react-router'
import { expect, it, vi } from 'vitest'
import { emptyField } from '../../../testing/emptyField'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { ClubsPage } from './ClubsPage'

it('lists the person’s clubs, but leaves out one that can’t be drawn', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const backend = startBackend()
  emptyField('harbour-hunters', 'members')
  renderWithBackend(
    <MemoryRouter>
      <ClubsPage isSuperAdmin={false} />
    </MemoryRouter>,
    backend,
  )
  await screen.findByRole('button', { name: 'Riverside Raiders' })
  expect(screen.queryByText('Harbour Hunters')).toBeNull()
})
