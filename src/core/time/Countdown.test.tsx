import { act, render } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { Countdown } from './Countdown'
import { type CountdownFormat, getTimeLeft } from './getTimeLeft'
import { TimeMs } from './TimeMs'

const { SECOND, MINUTE, HOUR, DAY } = TimeMs

beforeEach(() => {
  vi.useFakeTimers()
})
afterEach(() => vi.useRealTimers())

it.each<[CountdownFormat | undefined, number, string, string]>([
  [undefined, 5 * SECOND, '05s', '00 00 00 05'],
  [undefined, 4 * MINUTE, '04m 00s', '00 00 04 00'],
  [undefined, DAY, '01d 00h 00m 00s', '01 00 00 00'],
  ['dd-hh-mm-ss', 12 * DAY + 3 * HOUR + 4 * MINUTE + 5 * SECOND, '9+d 03h 04m 05s', '9+ 03 04 05'],
  ['dd-hh-mm-ss', -SECOND, '', '00 00 00 00'],
  ['auto', HOUR - 1, '59m 59s', '00 00 59 59'],
  ['auto', HOUR, '01h 00m 00s', '00 01 00 00'],
  ['auto', 2 * HOUR + 3 * MINUTE, '02h 03m 00s', '00 02 03 00'],
  ['mm-ss', 30 * MINUTE + 5 * SECOND, '30m 05s', '00 00 30 05'],
  ['mm-ss', 2 * HOUR + 5 * MINUTE, '125m 00s', '00 00 125 00'],
])('in the format %s, %i ms are "%s"', (format, distance, text, parts) => {
  const { remaining, formatted, timeRemainingString } = getTimeLeft(Date.now() + distance, format)
  expect(timeRemainingString).toBe(text)
  expect(Object.values(formatted).join(' ')).toBe(parts)
  expect(remaining.distance).toBe(distance)
})

const start = (distance: number) => {
  const onFinish = vi.fn()
  const countdown = render(
    <Countdown countdownTime={Date.now() + distance} onFinish={onFinish}>
      {({ timeRemainingString }) => timeRemainingString || 'over'}
    </Countdown>,
  )
  const shown = () => countdown.container.textContent
  return { onFinish, shown, unmount: countdown.unmount }
}

it('counts down each second, and calls back once when the time comes', () => {
  const { onFinish, shown } = start(2500)
  expect(shown()).toBe('02s')
  act(() => vi.advanceTimersByTime(2000))
  expect(shown()).toBe('over')
  expect(onFinish).not.toHaveBeenCalled()
  act(() => vi.advanceTimersByTime(5000))
  expect(shown()).toBe('over')
  expect(onFinish).toHaveBeenCalledTimes(1)
})

it('is right at once when the phone wakes', () => {
  const { onFinish, shown } = start(HOUR)
  const wakeAfter = (milliseconds: number) =>
    act(() => {
      vi.setSystemTime(Date.now() + milliseconds)
      document.dispatchEvent(new Event('visibilitychange'))
    })
  wakeAfter(50 * MINUTE)
  expect(shown()).toBe('10m 00s')
  wakeAfter(20 * MINUTE)
  expect(shown()).toBe('over')
  expect(onFinish).toHaveBeenCalledTimes(1)
})

it('does not call back for a time that had already passed, or that comes after it was unmounted', () => {
  const past = start(0)
  const gone = start(SECOND)
  gone.unmount()
  act(() => vi.advanceTimersByTime(5000))
  expect(past.shown()).toBe('over')
  expect(past.onFinish).not.toHaveBeenCalled()
  expect(gone.onFinish).not.toHaveBeenCalled()
})
