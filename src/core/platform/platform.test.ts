import { afterEach, expect, it, vi } from 'vitest'

afterEach(() => {
  delete window.__QUILLMAR_APP_INTEROP__
})

const iPhone = { webkit: { messageHandlers: { bridge: {} } } }
const android = { androidBridge: {} }
const game = { __QUILLMAR_APP_INTEROP__: {} }

it.each([
  ['a browser', {}, ['isPlainWeb', 'isWebOrEmbedded']],
  ['the iOS app', iPhone, ['isIOS', 'isStandalone']],
  ['the Android app', android, ['isAndroid', 'isStandalone']],
  ['a game on an iPhone', { ...iPhone, ...game }, ['isEmbedded', 'isWebOrEmbedded']],
])('recognises %s', async (_, globals, flags) => {
  for (const [name, value] of Object.entries(globals)) vi.stubGlobal(name, value)
  vi.resetModules()
  const platform = { ...(await import('./platform')), ...(await import('../host/hostBridge')) }
  const settings = [
    'isIOS',
    'isAndroid',
    'isStandalone',
    'isPlainWeb',
    'isEmbedded',
    'isWebOrEmbedded',
  ] as const
  expect(settings.filter((flag) => platform[flag]).sort()).toEqual(flags)
})
