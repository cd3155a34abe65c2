import { cleanup, configure } from '@testing-library/react'
import { afterAll, afterEach, vi } from 'vitest'
import { WAIT_TIMEOUT } from './timeouts'

// All ways of waiting have the same timeout. Vitest has no setting for that of `vi.waitFor`, and the next test file
// gets the same function, so it is restored afterwards.
configure({ asyncUtilTimeout: WAIT_TIMEOUT })
const { waitFor } = vi
vi.waitFor = (callback, options) =>
  waitFor(callback, typeof options === 'number' ? options : { timeout: WAIT_TIMEOUT, ...options })
afterAll(() => {
  vi.waitFor = waitFor
})

// Otherwise bytes from Node's own functions would not be instances of the window's classes.
const bytes = new TextEncoder().encode()
Object.assign(globalThis, { Uint8Array: bytes.constructor, ArrayBuffer: bytes.buffer.constructor })

// The simulated window has no layout, so nothing lies at any point. Tests of the backend have no window.
if ('document' in globalThis) document.elementsFromPoint ??= () => []

// Nor does it have any files to choose from.
if ('document' in globalThis) HTMLInputElement.prototype.showPicker ??= () => {}

// Nor does it have a second tab that could hear anything.
class SilentChannel extends EventTarget {
  postMessage(): void {}
}
globalThis.BroadcastChannel ??= SilentChannel as never

// Each test starts with an empty page, and the next file in the same process with the usual environment variables.
afterEach(() => {
  cleanup()
  vi.unstubAllEnvs()
})
