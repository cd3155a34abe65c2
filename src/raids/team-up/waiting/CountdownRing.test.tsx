import { act, render, screen } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { CountdownRing } from './CountdownRing'

beforeEach(() => void vi.useFakeTimers({ now: 1_800_000_000_000 }))
afterEach(() => void vi.useRealTimers())

const wait = (ms: number) => act(() => vi.advanceTimersByTime(ms))
const countSeconds = (seconds: number) => {
  for (let second = 0; second < seconds; second++) wait(1000)
}
const getShown = () => Number(screen.getByRole('timer').textContent)

function open(seconds: number) {
  const onFinish = vi.fn()
  const draw = (seconds: number) => (
    <CountdownRing deadline={Date.now() + 1000 * seconds} onFinish={onFinish} />
  )
  const { rerender } = render(draw(seconds))
  return { onFinish, extend: (seconds: number) => rerender(draw(seconds)) }
}

it.each([
  [45.7, 45],
  [60, 60],
  // The clock of the device is behind.
  [61.5, 60],
  [0.4, 0],
  [-20, 0],
])('%s s before the time is over, it shows %i', (seconds, shown) => {
  open(seconds)
  expect(getShown()).toBe(shown)
})

it('counts down, and reports the end once, a second after 0', () => {
  const { onFinish, extend } = open(2.5)
  wait(501)
  expect(getShown()).toBe(1)
  wait(1000)
  expect(getShown()).toBe(0)
  expect(onFinish).not.toHaveBeenCalled()
  wait(1000)
  expect(onFinish).toHaveBeenCalledOnce()
  countSeconds(60)
  expect(onFinish).toHaveBeenCalledOnce()

  extend(30)
  expect(getShown()).toBe(30)
  countSeconds(31)
  expect(onFinish).toHaveBeenCalledTimes(2)
})

it('also reports the end when the time was over from the start', () => {
  const { onFinish } = open(-5)
  wait(999)
  expect(onFinish).not.toHaveBeenCalled()
  wait(1)
  expect(onFinish).toHaveBeenCalledOnce()
})

it('shows the time that is really left after the phone has slept', () => {
  open(50)
  // No timer runs in the meantime.
  vi.setSystemTime(Date.now() + 30_000)
  wait(1000)
  expect(getShown()).toBe(19)
})

it('tells screen readers twice how much time is left', () => {
  open(60)
  const heard: string[] = []
  for (let second = 0; second <= 60; second++) {
    const said = screen.getByRole('status').textContent
    if (said && said !== heard.at(-1)) heard.push(said)
    wait(1000)
  }
  expect(heard).toEqual(['30 seconds left', '10 seconds left'])
})
