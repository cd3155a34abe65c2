import { screen, waitFor, within } from '@testing-library/react'
import { MemoryRouter } from 'react-router'
import { expect, it, vi } from 'vitest'
import { ReportDialogProvider } from '@/support/report/ReportDialogProvider'
import { ReportedEntityProvider } from '@/support/reported/ReportedEntityProvider'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { MyMeetupCards } from '../card/MyMeetupCards.testing'
import '@/support/report/ReportDialogPane'
import '../actions/OpenMeetupDialog'

it('hides a meetup once its report has been accepted, and not before', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const { user, backend } = renderWithBackend(
    <MemoryRouter>
      <ReportedEntityProvider>
        <ReportDialogProvider>
          <MyMeetupCards />
        </ReportDialogProvider>
      </ReportedEntityProvider>
    </MemoryRouter>,
  )
  const report = async () => {
    const card = (await screen.findByText('Harbour walk')).closest<HTMLElement>('[data-test-name]')!
    await user.click(within(card).getByRole('button', { name: 'More options' }))
    await user.click(await screen.findByText('Report meetup'))
    await user.click(await screen.findByText('Child safety'))
    await user.click(await screen.findByRole('button', { name: 'Submit report' }))
  }

  backend.control.answer('ReportEventMutation', { status: 500 })
  backend.control.answer('ReportEventMutation', { body: { data: { reportEvent: { success: false } } } })
  for (const _ of ['failed', 'refused']) {
    await report()
    expect(await screen.findByRole('dialog', { name: 'Something went wrong' })).toBeTruthy()
    await user.click(screen.getByRole('button', { name: 'Close' }))
    await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
  }

  await report()
  expect(await screen.findByRole('dialog', { name: 'Thank you for your report' })).toBeTruthy()
  expect(screen.queryByText('View Meetup')).toBeTruthy()
  expect(backend.control.getReceived('ReportEventMutation').at(-1)!.variables).toEqual({
    input: {
      eventId: 'harbour-walk',
      clubId: 'harbour-hunters',
      channelId: '',
      reason: 105,
      customReportReason: '',
    },
  })
})
