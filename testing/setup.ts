import { cleanup, configure } from '@testing-library/react'
import { afterEach, vi } from 'vitest'

// A busy machine takes its time over code that a test is the first to load. Who waits for a test wants to know soon.
configure({ asyncUtilTimeout: process.env.LONG_TEST_TIMEOUTS ? 15_000 : 3000 })

// Else the bytes that Node's own functions give would be none of the window's.
const bytes = new TextEncoder().encode()
Object.assign(globalThis, { Uint8Array: bytes.constructor, ArrayBuffer: bytes.buffer.constructor })

// Each test begins on an empty page, and the next file in the same process with the usual settings.
afterEach(() => {
  cleanup()
  vi.unstubAllEnvs()
})
