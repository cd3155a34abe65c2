import { act, screen, waitFor } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { CoachmarkProvider } from '@/accounts/hints/CoachmarkProvider'
import { TimeMs } from '@/core/time/TimeMs'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { TeamUpFirstUseDialog } from './TeamUpFirstUseDialog'

beforeEach(() => void vi.useFakeTimers({ shouldAdvanceTime: true }))
afterEach(() => void vi.useRealTimers())

const open = async () => {
  const page = renderWithBackend(
    <CoachmarkProvider>
      <TeamUpFirstUseDialog />
    </CoachmarkProvider>,
  )
  await act(() => vi.advanceTimersByTimeAsync(2 * TimeMs.SECOND))
  return page
}

it('explains team-up once', async () => {
  const { user, unmount } = await open()
  await screen.findByRole('dialog', { name: 'Find a Raid Group' })
  await user.click(screen.getByRole('button', { name: 'Check it out' }))
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
  unmount()
  await open()
  expect(screen.queryByRole('dialog')).toBeNull()
})
