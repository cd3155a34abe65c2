import { beforeEach, expect, it, vi } from 'vitest'
import { TimeMs } from '../time/TimeMs'
import { delay } from '../time/timeout'
import { awaitBackend } from './awaitBackend'
import { announceNetworkReturn, countNetworkReturns } from './networkReturns'

beforeEach(() => {
  vi.useFakeTimers()
  vi.spyOn(Math, 'random').mockReturnValue(0.5)
  return () => void vi.useRealTimers()
})

it('asks a stumbling backend for all, and has them try again once it answers, later each time', async () => {
  let isUp = false
  const ask = vi.fn(async () => isUp).mockReturnValueOnce(new Promise(() => {}))
  for (let count = 0; count < 20; count++) void awaitBackend(ask)
  await vi.advanceTimersByTimeAsync(TimeMs.MINUTE)
  // The first answer is lost.
  expect(ask).toHaveBeenCalledTimes(3)
  expect(countNetworkReturns()).toBe(0)
  isUp = true
  await vi.advanceTimersByTimeAsync(15 * TimeMs.SECOND)
  expect(countNetworkReturns()).toBe(1)

  void awaitBackend(ask)
  await vi.advanceTimersByTimeAsync(29 * TimeMs.SECOND)
  expect(countNetworkReturns()).toBe(1)
  await vi.advanceTimersByTimeAsync(TimeMs.SECOND)
  expect(countNetworkReturns()).toBe(2)
})

it('takes an answer that comes late for a sign of life, too', async () => {
  const returns = countNetworkReturns()
  void awaitBackend(() => delay(11 * TimeMs.SECOND).then(() => true))
  await vi.advanceTimersByTimeAsync(2 * TimeMs.MINUTE)
  expect(countNetworkReturns()).toBe(returns + 1)
})

it('leaves it at the return of the device’s own network, unless something fails after that', async () => {
  const returns = countNetworkReturns()
  const failAndReturn = () => {
    void awaitBackend(async () => true)
    announceNetworkReturn()
  }
  failAndReturn()
  await vi.advanceTimersByTimeAsync(TimeMs.MINUTE)
  expect(countNetworkReturns()).toBe(returns + 1)

  failAndReturn()
  void awaitBackend(async () => true)
  await vi.advanceTimersByTimeAsync(TimeMs.MINUTE)
  expect(countNetworkReturns()).toBe(returns + 3)
})
