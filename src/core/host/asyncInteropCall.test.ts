import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { asyncInteropCall, interopResolver } from './asyncInteropCall'

beforeEach(() => {
  vi.useFakeTimers()
})
afterEach(() => {
  vi.useRealTimers()
})

const ask = (validator?: (data: unknown) => boolean) => {
  let id = ''
  const answer = asyncInteropCall(
    'Camera.checkPermissions',
    (promiseId) => {
      id = promiseId
    },
    validator,
  )
  return { id, answer }
}

it('gives each caller the answer to its own call, once', async () => {
  const first = ask()
  const second = ask()
  expect(first.id).toMatch(/^quillmar-async-interop-[\da-f]{8}-[\da-f]{4}-4/)
  expect(interopResolver.resolve(second.id, 'two')).toBe(true)
  expect(interopResolver.resolve(second.id, 'again')).toBe(false)
  expect(interopResolver.resolve(first.id, 'one')).toBe(true)
  expect(await Promise.all([first.answer, second.answer])).toEqual(['one', 'two'])
})

it('fails a call with the host’s own error', async () => {
  const { id, answer } = ask()
  expect(interopResolver.reject(id, 'no camera')).toBe(true)
  expect(interopResolver.reject(id, 'no camera')).toBe(false)
  await expect(answer).rejects.toBe('no camera')
})

it.each([
  ['incomplete', () => false],
  ['unreadable', (data: unknown) => (data as { camera: { state: string } }).camera.state === 'granted'],
])('fails a call at once if its answer is %s, and throws nothing into the host', async (_, validator) => {
  const { id, answer } = ask(validator)
  expect(interopResolver.resolve(id)).toBe(false)
  await expect(answer).rejects.toThrow(TypeError)
  await expect(answer).rejects.toThrow(
    /^Resolved data did not pass validation for Camera.checkPermissions!\n/,
  )
})

it('fails a call after 30 seconds of silence, and ignores a later answer', async () => {
  const { id, answer } = ask()
  const failure = answer.catch((reason) => reason.message)
  await vi.advanceTimersByTimeAsync(29_999)
  expect(vi.getTimerCount()).toBe(1)
  await vi.advanceTimersByTimeAsync(1)
  expect(await failure).toBe('Interop failed to respond within 30000ms. Camera.checkPermissions: 30000')
  expect(interopResolver.resolve(id, 'late')).toBe(false)
})
