import { render, screen } from '@testing-library/react'
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { TimeMs } from '@/core/time/TimeMs'
import { GeneralAuthErrorDialog } from './GeneralAuthErrorDialog'
import { PermanentBanDialog } from './PermanentBanDialog'
import { SuspensionDialog } from './SuspensionDialog'

const NOW = Date.parse('2026-03-02T12:00')

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date'], now: NOW })
})
afterEach(() => vi.useRealTimers())

const close = () => {}
const readLinks = () =>
  screen.getAllByRole<HTMLAnchorElement>('link').map((link) => [link.textContent, link.pathname])
const readReasons = () => screen.queryAllByRole('listitem').map((item) => item.textContent)

const GUIDELINES = ['Player Guidelines', '/guidelines']
const APPEALS = '/hc/faq/3655-ban-appeals/'

describe('a ban', () => {
  it.each([
    ['without reasons', [], false, [], [GUIDELINES, ['submit an appeal', APPEALS]]],
    [
      'with reasons',
      ['SPAM', 'OTHER'],
      true,
      ['Spam policy', 'General content violation policy'],
      [GUIDELINES, ['Submit an appeal', APPEALS]],
    ],
    ['that was appealed', ['SPAM'], false, ['Spam policy'], [GUIDELINES]],
    ['whose address names no known reason', ['spam', 'constructor'], false, [], [GUIDELINES]],
  ])('%s says why and what to do', (_, reasons, allowAppeal, shown, links) => {
    render(<PermanentBanDialog isOpen close={close} reasons={reasons} allowAppeal={allowAppeal} />)
    expect(screen.getByRole('dialog', { name: "You've been permanently banned" })).toBeTruthy()
    expect([readReasons(), readLinks()]).toEqual([shown, links])
  })
})

describe('a suspension', () => {
  const show = (endsInMs: number, reasons: string[]) =>
    render(
      <SuspensionDialog
        isOpen
        close={close}
        suspensionExpirationInMs={NOW + endsInMs}
        reasons={reasons}
        allowAppeal
      />,
    )

  it.each([
    [36 * TimeMs.HOUR, 'suspended for 1 day due', 'You can use your account again on Mar 4, 2026.'],
    [TimeMs.DAY - 1, 'suspended due', 'You can use your account again on Mar 3, 2026.'],
    [5 * TimeMs.HOUR, 'suspended due', 'You can use your account again on Mar 2, 2026 5:00 PM.'],
    [-3 * TimeMs.DAY, 'suspended due', 'Your suspension ended on Feb 27, 2026.'],
  ])('that ends in %d ms says how long it lasts, and when it ends', (endsInMs, duration, end) => {
    show(endsInMs, ['SPAM'])
    const { textContent } = screen.getByRole('dialog')
    expect(textContent).toContain(duration)
    expect(textContent).toContain(end)
    expect(readReasons()).toEqual(['Spam policy'])
  })

  it.each([
    [Number.NaN, ['SPAM'], 'has been suspended due to'],
    [-NOW, ['SPAM'], 'has been suspended due to'],
    [-NOW, [], 'Please check back later.'],
  ])('whose end is unknown gives no date (%d, %j)', (endsInMs, reasons, text) => {
    show(endsInMs, reasons)
    const { textContent } = screen.getByRole('dialog')
    expect(textContent).toContain(text)
    expect(textContent).not.toMatch(/Invalid|1970|days/)
  })

  it.each([
    [TimeMs.DAY, 'Please check back on Mar 3, 2026.', [GUIDELINES]],
    [-TimeMs.DAY, 'Your suspension ended on Mar 1, 2026.', []],
  ])('that ends in %d ms says when, even without reasons', (endsInMs, end, links) => {
    show(endsInMs, [])
    expect(screen.getByRole('dialog').textContent).toContain(end)
    expect(readLinks()).toEqual([...links, ['submit an appeal', APPEALS]])
  })
})

it.each([
  [false, 'Sorry, something went wrong. Please try again.'],
  [true, 'Thanks for checking out Quillmar!Quillmar is not available in your location at this time.'],
])('other failures get a general notice to close (not available here: %s)', (isNotAllowed, text) => {
  const close = vi.fn()
  render(<GeneralAuthErrorDialog isOpen close={close} isNotAllowed={isNotAllowed} />)
  expect(screen.getByRole('dialog').textContent).toBe(`${text}Cancel`)
  screen.getByText('Cancel').click()
  expect(close).toHaveBeenCalledOnce()
})
