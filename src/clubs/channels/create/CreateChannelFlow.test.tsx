import { screen, waitFor } from '@testing-library/react'
import { MemoryRouter } from 'react-router'
import { expect, it, vi } from 'vitest'
import { renderWithBackend } from '../../../../testing/renderWithBackend'
import { startBackend } from '../../../../testing/startBackend'
import { ClubQR } from '../../group/ClubQR'

it.each([
  ['only the response was lost', true],
  ['the request was lost', false],
])(
  'a second attempt leaves just one new channel next to an older one of the same name if %s',
  async (_, isDone) => {
    const logged = vi.spyOn(console, 'error').mockReturnValue()
    const backend = startBackend()
    const { user } = renderWithBackend(
      <MemoryRouter>
        <ClubQR clubId="riverside-raiders" />
      </MemoryRouter>,
      backend,
    )
    await user.click(await screen.findByRole('button', { name: 'Create Text Channel' }))
    // With the space that some keyboards add.
    await user.type(await screen.findByRole('textbox'), 'General ')
    backend.control.answer('CreateChannelMutation', { isDone, status: 504 })
    const create = screen.getByRole('button', { name: 'Create text channel' })
    await user.click(create)
    await waitFor(() => expect(logged).toHaveBeenCalled())
    await user.click(create)
    await waitFor(() => expect(screen.queryByRole('textbox')).toBeNull())
    const { channels } = backend.data.clubs.find(({ id }) => id === 'riverside-raiders')!
    expect(channels.filter(({ name }) => name === 'General')).toHaveLength(2)
  },
)
