import { cleanup, configure } from '@testing-library/react'
import { afterAll, afterEach, vi } from 'vitest'
import { describePage } from './describePage'
import { WAIT_TIMEOUT } from './timeouts'

// Gives all ways of waiting the same timeout. Vitest has no setting for that of `vi.waitFor`, and the next test file
// gets the same function, so it is restored afterwards.
configure({ asyncUtilTimeout: WAIT_TIMEOUT, getElementError: describePage })
const { waitFor } = vi
vi.waitFor = (callback, options) =>
  waitFor(callback, typeof options === 'number' ? options : { timeout: WAIT_TIMEOUT, ...options })
afterAll(() => {
  vi.waitFor = waitFor
})

// Anything still loading when a file ends would fail along with its window, and the app would report that.
afterAll(() => vi.dynamicImportSettled())

// Otherwise bytes from Node's own functions would not be instances of the window's classes.
const bytes = new TextEncoder().encode()
Object.assign(globalThis, { Uint8Array: bytes.constructor, ArrayBuffer: bytes.buffer.constructor })

// Tests of the backend have no window.
const hasWindow = 'document' in globalThis

if (hasWindow) {
  // The simulated window has no layout, so nothing lies at any point.
  document.elementsFromPoint ??= () => []

  // Nor does it run any scripts. Left to itself, it would print an error for each.
  const append = document.head.append.bind(document.head)
  document.head.append = (...nodes) => {
    const [node] = nodes
    if (node instanceof HTMLScriptElement && node.src) node.dispatchEvent(new Event('error'))
    else append(...nodes)
  }

  // Nor does it have any files to choose from.
  HTMLInputElement.prototype.showPicker ??= () => {}

  // Nor does it have a second tab that could hear anything.
  globalThis.BroadcastChannel = class extends EventTarget {
    postMessage(): void {}
  } as never
}

// Read here because some tests make the window refuse access to them.
const stores = hasWindow ? [localStorage, sessionStorage] : []

// Each test starts with an empty page and empty stores. The page goes first: an app that is still open would take the
// missing tokens for a lost session.
afterEach(() => {
  cleanup()
  vi.unstubAllEnvs()
  for (const store of stores) store.clear()
})
