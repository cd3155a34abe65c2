import { act, render, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { expect, it, vi } from 'vitest'
import { isReloadPrevented } from '@/core/loading/preventReload'
import { simulateIonBackEvent } from '@/core/navigation/back/simulateIonBackEvent'
import { typeText } from '../../../testing/typeText'
import { type ReportDialogConfig, useReportDialog } from './ReportDialogContext'
import './ReportDialogPane'
import { ReportDialogProvider } from './ReportDialogProvider'
import { ROUTE_REPORT_REASONS } from './reportReasons'

let open: (config?: Partial<ReportDialogConfig>) => void
function Page() {
  const { showReportDialog } = useReportDialog()
  open = (config) =>
    act(() => showReportDialog({ title: 'Report it', reportReasonPrompt: 'Why?', ...config }))
  return null
}

const choose = async (reason: string) => userEvent.click(await screen.findByRole('button', { name: reason }))
const submit = () => userEvent.click(screen.getByRole('button', { name: 'Submit report' }))
const goBack = () => act(() => void simulateIonBackEvent())
const isGone = (name: string) => waitFor(() => expect(screen.queryByRole('dialog', { name })).toBeNull())

it('keeps the person’s own words until the pane closes', async () => {
  const report = vi.fn(async () => true)
  render(<Page />, { wrapper: ReportDialogProvider })
  open({ report })
  await choose('Something else')
  typeText('It bites')
  // Somebody who taps a notification is asked first.
  expect(isReloadPrevented()).toBe(true)
  goBack()
  await choose('Spam')
  await submit()
  expect(report).toHaveBeenLastCalledWith(301, 'It bites')
  await choose('Close')
  await isGone('Report it')

  open({ report })
  await choose('Spam')
  await submit()
  expect(report).toHaveBeenLastCalledWith(301, '')
})

it.each([
  ['all codes of a reason', true, [[310, 307], '']],
  ['one code where the report takes no more', false, [310, '']],
])('sends %s', async (_, takesAll, sent) => {
  const send = vi.fn(async () => true)
  render(<Page />, { wrapper: ReportDialogProvider })
  open({ reportReasons: ROUTE_REPORT_REASONS, [takesAll ? 'reportWithReasons' : 'report']: send })
  await choose('Bar or adults-only place')
  await submit()
  expect(send.mock.calls).toEqual([sent])
})

it('opens one pane for two hasty taps', async () => {
  render(<Page />, { wrapper: ReportDialogProvider })
  open({ report: async () => true })
  open({ report: async () => true })
  await screen.findByText('Spam')
  await waitFor(() => expect(screen.getAllByRole('dialog')).toHaveLength(1))
})

it('sends the owner of a picture to the form for that', async () => {
  render(<Page />, { wrapper: ReportDialogProvider })
  open()
  await screen.findByText('Spam')
  expect(screen.queryByText('Intellectual property')).toBeNull()
  open({ imageUrl: 'https://pictures.example/1.jpg' })
  await choose('Intellectual property Shows a picture that belongs to you')
  expect(screen.getByRole('link').getAttribute('href')).toContain('/ip-policy')
  expect(screen.getByRole('button', { name: 'Copy Image URL' })).toBeTruthy()
  expect(screen.queryByRole('button', { name: 'Submit report' })).toBeNull()
})

it('still has the person’s own words after a report that has failed', async () => {
  const report = vi.fn(async () => report.mock.calls.length > 1)
  render(<Page />, { wrapper: ReportDialogProvider })
  open({ report })
  await choose('Something else')
  typeText('It bites')
  await submit()
  expect(await screen.findByRole('dialog', { name: 'Something went wrong' })).toBeTruthy()
  goBack()
  await isGone('Something went wrong')
  await submit()
  expect(report.mock.calls).toEqual([[expect.anything(), 'It bites']].flatMap((call) => [call, call]))
  await isGone('Report it')
})

it('shows the result of a report whose pane has been closed, and leaves the next pane open', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  let fail: (error: Error) => void
  render(<Page />, { wrapper: ReportDialogProvider })
  open({ report: () => new Promise((_, reject) => (fail = reject)) })
  await choose('Spam')
  await submit()
  goBack()
  goBack()
  await isGone('Report it')
  open({ title: 'Report another' })
  await act(async () => fail(new Error('No network')))
  expect(await screen.findByRole('dialog', { name: 'Something went wrong' })).toBeTruthy()
  await choose('Close')
  expect(screen.getByRole('dialog', { name: 'Report another' })).toBeTruthy()
})
