import { availableParallelism, loadavg } from 'node:os'

/**
 * On a busy machine, the first test that loads some code takes long. On any other, a developer waiting for a failed
 * test wants a short timeout. The processes that run the tests inherit the answer.
 */
process.env.LONG_TEST_TIMEOUTS ??= loadavg()[0]! > 2 * availableParallelism() ? 'true' : ''

export const WAIT_TIMEOUT = process.env.LONG_TEST_TIMEOUTS ? 15_000 : 3000

/** A test or its set-up may wait several times. */
export const TEST_TIMEOUT = 5 * WAIT_TIMEOUT
