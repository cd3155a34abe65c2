/**
 * On a busy machine, the first test that loads some code takes long. Developers who wait for a failed test want a short
 * timeout.
 */
export const WAIT_TIMEOUT = process.env.LONG_TEST_TIMEOUTS ? 15_000 : 3000

/** A test or its set-up may wait several times. */
export const TEST_TIMEOUT = 5 * WAIT_TIMEOUT
