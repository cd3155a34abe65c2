import { expect, it, vi } from 'vitest'
import { createGraphQLEnvironment } from './createGraphQLEnvironment'
import { GraphQLFailure } from './GraphQLFailure'
import { retryOnce } from './retryOnce'
import { verifyOnFailure } from './verifyOnFailure'

const errors = [{ message: 'pq: deadlock detected' }]
const refusal = { message: 'Not for you', extensions: { display: true } }

it.each([
  ['an error of the server', { status: 503 }, 2],
  ['an internal error', { source: { data: null, errors } }, 2],
  ['a refusal', { source: { data: null, errors: [refusal] } }, 1],
  ['no answer', {}, 1],
])('after %s, asks the backend %s times', async (_, details, times) => {
  vi.useFakeTimers()
  const ask = vi.fn().mockRejectedValue(new GraphQLFailure('park_Query', details))
  const outcome = expect(retryOnce(ask)).rejects.toThrow('park_Query')
  await vi.advanceTimersByTimeAsync(5000)
  await outcome
  expect(ask).toHaveBeenCalledTimes(times)
  vi.useRealTimers()
})

it('counts a change whose answer was lost, even if the backend fails once when asked about it', async () => {
  const isDone = vi
    .fn(async () => true)
    .mockRejectedValueOnce(new GraphQLFailure('park_Query', { status: 500 }))
  const answer = verifyOnFailure(
    createGraphQLEnvironment('graphql'),
    Promise.reject(new Error('lost')),
    isDone,
  )
  await expect(answer).resolves.toBeUndefined()
})
