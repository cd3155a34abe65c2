import { waitFor } from '@testing-library/react'
import { afterAll, afterEach, beforeEach, expect, it, vi } from 'vitest'
import { lastPerson } from '@/core/session/lastPerson'
import { TimeMs } from '@/core/time/TimeMs'
import { renderWithBackend } from '../../testing/renderWithBackend'
import { startBackend } from '../../testing/startBackend'
import { addOwnShare } from './sharing/own-shares/ownShares'
import { UserLocationStore } from './sharing/own-shares/UserLocationStore'
import UnseenSharingEnd from './UnseenSharingEnd'

// Hoisted, since the modules above check where they run as soon as they are loaded.
const phone = await vi.hoisted(async () => {
  const { installSimulatedPhone } = await import('../../backend/simulated/phone/installSimulatedPhone')
  return installSimulatedPhone(window, 'android')
})
afterAll(() => phone.remove())
beforeEach(() => {
  lastPerson.remember('ada')
  vi.useFakeTimers({ shouldAdvanceTime: true })
})
afterEach(() => vi.useRealTimers())

it.each([
  ['whom the app does not let in', false, 0, false],
  ['who only lacks a network', true, 0, true],
  ['whose hour has passed without a network', true, TimeMs.HOUR, false],
])(
  'the phone shares the location of somebody %s for no longer than it should',
  async (_, isAwaitingNetwork, passedMs, goesOn) => {
    phone.arrange({ isSharingPosition: true })
    addOwnShare({ id: 'share', userId: 'ada' })
    vi.setSystemTime(Date.now() + passedMs)
    renderWithBackend(<UnseenSharingEnd isAwaitingNetwork={isAwaitingNetwork} />, startBackend())
    await waitFor(() => expect(phone.state.isSharingPosition).toBe(goesOn))
    await waitFor(() => expect(UserLocationStore.get('shares')).toHaveLength(goesOn ? 1 : 0))
  },
)

it('the phone stops when the hour ends while its owner still waits for a network', async () => {
  phone.arrange({ isSharingPosition: true })
  addOwnShare({ id: 'share', userId: 'ada' })
  renderWithBackend(<UnseenSharingEnd isAwaitingNetwork />, startBackend())
  await vi.advanceTimersByTimeAsync(59 * TimeMs.MINUTE)
  expect(phone.state.isSharingPosition).toBe(true)
  await vi.advanceTimersByTimeAsync(TimeMs.MINUTE)
  await waitFor(() => expect(phone.state.isSharingPosition).toBe(false))
})
