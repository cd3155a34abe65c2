import { cleanup, configure } from '@testing-library/react'
import { afterAll, afterEach, vi } from 'vitest'
import { WAIT_TIMEOUT } from './timeouts'

// However a test waits, it does so for the same time. Vitest's own function has no setting for it, and is the same in
// the next file.
configure({ asyncUtilTimeout: WAIT_TIMEOUT })
const { waitFor } = vi
vi.waitFor = (callback, options) =>
  waitFor(callback, typeof options === 'number' ? options : { timeout: WAIT_TIMEOUT, ...options })
afterAll(() => {
  vi.waitFor = waitFor
})

// Else the bytes that Node's own functions give would be none of the window's.
const bytes = new TextEncoder().encode()
Object.assign(globalThis, { Uint8Array: bytes.constructor, ArrayBuffer: bytes.buffer.constructor })

// Each test begins on an empty page, and the next file in the same process with the usual settings.
afterEach(() => {
  cleanup()
  vi.unstubAllEnvs()
})
