import { afterEach, expect, it, vi } from 'vitest'
import { forwardConsole } from './forwardConsole'

afterEach(() => {
  Object.assign(console, window.originalConsole)
  delete window.originalConsole
  delete window.__QUILLMAR_ANDROID_BRIDGE__
})

it('shows the host what is logged to the console', () => {
  const log = vi.spyOn(console, 'warn').mockReturnValue()
  const messages: URL[] = []
  window.__QUILLMAR_ANDROID_BRIDGE__ = { notify: (url) => messages.push(new URL(url)) }
  forwardConsole()
  const loop: Record<string, unknown> = { a: 1 }
  loop.self = loop
  console.warn('50% & more', 7, undefined, loop, { big: 1n }, 'cut \ud83d')

  expect(log).toHaveBeenCalledOnce()
  expect(messages.map((url) => Object.fromEntries(url.searchParams))).toEqual([
    {
      action: 'console',
      level: 'warn',
      message: '50% & more 7 undefined {"a":1,"self":"..."} [object Object] cut \ufffd',
    },
  ])
})

it('does not forward its own output where no host listens', () => {
  const log = vi.spyOn(console, 'log').mockReturnValue()
  forwardConsole()
  console.log('hello')
  expect(log.mock.calls).toEqual([
    ['hello'],
    ['bridge: uniwebview://?level=log&message=hello&action=console'],
  ])
})
