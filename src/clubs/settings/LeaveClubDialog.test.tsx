import { screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { tap } from '../../../testing/tap'
import { LeaveClubDialog } from './LeaveClubDialog'

it('tells people when they could not leave a group, but not if only the response was lost', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const backend = startBackend()
  const onLeave = vi.fn()
  renderWithBackend(
    <LeaveClubDialog
      isOpen
      close={() => {}}
      onDidDismiss={() => {}}
      clubId="night-owls"
      userId="ada"
      onLeave={onLeave}
    />,
    backend,
  )
  backend.control.answer('LeaveClubMutation', { status: 504 })
  await tap('Leave')
  await screen.findByText('Sorry, something went wrong.')
  expect(onLeave).not.toHaveBeenCalled()
  backend.control.answer('LeaveClubMutation', { status: 504, isDone: true })
  await tap('Leave')
  await waitFor(() => expect(onLeave).toHaveBeenCalled())
})
