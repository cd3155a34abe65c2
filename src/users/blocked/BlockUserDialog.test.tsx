import { waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { tap } from '../../../testing/tap'
import BlockUserDialog from './BlockUserDialog'

it.each([
  ['counts if only the response was lost', true],
  ['is reported as failed if it failed', false],
])('a block %s', async (_, isDone) => {
  vi.spyOn(console, 'error').mockReturnValue()
  const backend = startBackend()
  const onBlock = vi.fn()
  renderWithBackend(
    <BlockUserDialog userId="greta" displayName="Greta" isOpen onClose={() => {}} onBlock={onBlock} />,
    backend,
  )
  backend.control.answer('BlockUserMutation', { status: 504, isDone })
  await tap('Block')
  await waitFor(() => expect(onBlock).toHaveBeenCalledExactlyOnceWith(isDone))
})
