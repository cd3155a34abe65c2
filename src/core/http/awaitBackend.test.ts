import { beforeEach, expect, it, vi } from 'vitest'
import { TimeMs } from '../time/TimeMs'
import { delay } from '../time/timeout'
import { awaitBackend } from './awaitBackend'
import { announceNetworkRecovery, countNetworkRecoveries } from './networkRecoveries'

beforeEach(() => {
  vi.useFakeTimers()
  vi.spyOn(Math, 'random').mockReturnValue(0.5)
  return () => void vi.useRealTimers()
})

it('asks a failing backend on behalf of all, and has them try again once it answers, later each time', async () => {
  let isUp = false
  const ask = vi.fn(async () => isUp).mockReturnValueOnce(new Promise(() => {}))
  for (let count = 0; count < 20; count++) void awaitBackend(ask)
  await vi.advanceTimersByTimeAsync(TimeMs.MINUTE)
  // The first answer is lost.
  expect(ask).toHaveBeenCalledTimes(3)
  expect(countNetworkRecoveries()).toBe(0)
  isUp = true
  await vi.advanceTimersByTimeAsync(15 * TimeMs.SECOND)
  expect(countNetworkRecoveries()).toBe(1)

  void awaitBackend(ask)
  await vi.advanceTimersByTimeAsync(29 * TimeMs.SECOND)
  expect(countNetworkRecoveries()).toBe(1)
  await vi.advanceTimersByTimeAsync(TimeMs.SECOND)
  expect(countNetworkRecoveries()).toBe(2)
})

it('takes a late answer for a sign of life, too', async () => {
  const recoveries = countNetworkRecoveries()
  void awaitBackend(() => delay(11 * TimeMs.SECOND).then(() => true))
  await vi.advanceTimersByTimeAsync(2 * TimeMs.MINUTE)
  expect(countNetworkRecoveries()).toBe(recoveries + 1)
})

it('leaves it to the device to say that it is online again, unless something fails after that', async () => {
  const recoveries = countNetworkRecoveries()
  const isOnline = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false)
  void awaitBackend(async () => true)
  await vi.advanceTimersByTimeAsync(TimeMs.MINUTE)
  expect(countNetworkRecoveries()).toBe(recoveries)
  isOnline.mockReturnValue(true)
  announceNetworkRecovery()
  await vi.advanceTimersByTimeAsync(TimeMs.MINUTE)
  expect(countNetworkRecoveries()).toBe(recoveries + 1)

  void awaitBackend(async () => true)
  announceNetworkRecovery()
  void awaitBackend(async () => true)
  await vi.advanceTimersByTimeAsync(TimeMs.MINUTE)
  expect(countNetworkRecoveries()).toBe(recoveries + 3)
})

it('asks each server that is out of reach, and announces once that some are back', async () => {
  const recoveries = countNetworkRecoveries()
  const isDown = vi.fn(async () => false)
  const servers = [isDown, async () => true, async () => true]
  for (const isReachable of servers) void awaitBackend(isReachable)
  await vi.advanceTimersByTimeAsync(TimeMs.MINUTE)
  expect(countNetworkRecoveries()).toBe(recoveries + 1)

  // What failed there tries again, and fails again.
  void awaitBackend(isDown.mockResolvedValue(true))
  await vi.advanceTimersByTimeAsync(TimeMs.MINUTE)
  expect(countNetworkRecoveries()).toBe(recoveries + 2)
})

it.each(['before', 'after'])(
  'asks soon if somebody comes back to the app just %s a failure',
  async (when) => {
    const recoveries = countNetworkRecoveries()
    const comeBack = () => document.dispatchEvent(new Event('visibilitychange'))
    if (when === 'before') comeBack()
    void awaitBackend(async () => true)
    if (when === 'after') comeBack()
    await vi.advanceTimersByTimeAsync(2 * TimeMs.SECOND)
    expect(countNetworkRecoveries()).toBe(recoveries + 1)
  },
)
