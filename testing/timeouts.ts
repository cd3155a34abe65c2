/** A busy machine takes its time over code that a test is the first to load. Who waits for a test wants to know soon. */
export const WAIT_TIMEOUT = process.env.LONG_TEST_TIMEOUTS ? 15_000 : 3000

/** A test, or what it sets up, may wait several times. */
export const TEST_TIMEOUT = 5 * WAIT_TIMEOUT
