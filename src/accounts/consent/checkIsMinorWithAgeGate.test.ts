import { afterEach, expect, it, vi } from 'vitest'
import { TimeMs } from '@/core/time/TimeMs'
import { startBackend } from '../../../testing/startBackend'
import { checkIsMinorWithAgeGate } from './checkIsMinorWithAgeGate'

const BIRTHDAY = new Date(1990, 4, 31, 23, 59)

afterEach(() => vi.useRealTimers())

it('tells the age gate the local date of birth and nothing else about the person', async () => {
  const backend = startBackend()
  const ask = vi.spyOn(globalThis, 'fetch')
  expect(await checkIsMinorWithAgeGate(BIRTHDAY)).toBe(false)
  expect(await checkIsMinorWithAgeGate(new Date())).toBe(true)

  expect(ask.mock.calls[0]![1]?.body).toBe('{"date_of_birth":{"day":31,"month":5,"year":1990}}')
  expect(backend.control.received[0]!.headers).toEqual({ 'content-type': 'application/json' })
})

it.each([
  [{ status: 503 }, 'the age gate answered 503'],
  [{ body: { status: 'INVALID', ageLevel: 'ADULT' } }, 'non-success status: INVALID'],
  [{ body: { status: 'SUCCESS', ageLevel: 'TEEN' } }, 'unrecognized age level: TEEN'],
])('treats the answer %j as a failure', async (answer, message) => {
  startBackend().control.answer('/agelevel', answer)
  await expect(checkIsMinorWithAgeGate(BIRTHDAY)).rejects.toThrow(message)
})

it('fails when no answer comes in time', async () => {
  vi.useFakeTimers()
  startBackend().control.answer('/agelevel', { never: true })
  const outcome = expect(checkIsMinorWithAgeGate(BIRTHDAY)).rejects.toThrow('age gate')
  await vi.advanceTimersByTimeAsync(10 * TimeMs.SECOND)
  await outcome
})

it('fails if no age gate is configured', async () => {
  vi.stubEnv('QUILLMAR_APP_AGE_GATE_URL', '')
  await expect(checkIsMinorWithAgeGate(BIRTHDAY)).rejects.toThrow('QUILLMAR_APP_AGE_GATE_URL not defined')
})
