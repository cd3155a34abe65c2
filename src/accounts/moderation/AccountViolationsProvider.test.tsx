import { act, render, screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { TimeMs } from '@/core/time/TimeMs'
// Imported here, so that no test has to wait until this code is loaded.
import './AccountViolationNotices'
import { type AccountViolations, useAccountViolations } from './AccountViolationsContext'
import { AccountViolationsProvider } from './AccountViolationsProvider'

let violations: AccountViolations
const onRender = vi.fn()

function App() {
  violations = useAccountViolations()
  onRender()
  return null
}

const readTitles = () => screen.queryAllByRole('heading', { hidden: true }).map((title) => title.textContent)

it('shows a ban and a suspension over the app, with the latest reasons, and closes both at once', async () => {
  render(
    <AccountViolationsProvider>
      <App />
    </AccountViolationsProvider>,
  )
  const onBanClosed = vi.fn()
  const onSuspensionClosed = vi.fn()

  act(() => violations.setIsBanned(['OTHER', 'RUDENESS'], onBanClosed))
  expect(await screen.findByText('General content violation policy')).toBeTruthy()
  expect(readTitles()).toEqual(["You've been permanently banned"])

  act(() => violations.setIsSuspended(Date.now() + TimeMs.DAY, ['SPAM'], onSuspensionClosed))
  expect(readTitles()).toHaveLength(2)
  expect(screen.getAllByText('Spam policy')).toHaveLength(2)

  act(() => screen.getAllByText('Close')[0]!.click())
  await waitFor(() => expect(readTitles()).toEqual([]))
  expect([onBanClosed, onSuspensionClosed].map(({ mock }) => mock.calls.length)).toEqual([0, 1])
  expect(onRender, 'the app is drawn anew').toHaveBeenCalledOnce()
})
