import { Preferences } from '@capacitor/preferences'
import { expect, it, vi } from 'vitest'

/** The prefix under which the plugin stores its values in a browser. */
const PREFIX = 'CapacitorStorage.'

/** Returns a function that opens stores as the next start of the app does, with nothing of them left in memory. */
const start = async () => {
  vi.resetModules()
  const { BasePreferencesStorage } = await import('./BasePreferencesStorage')
  return (defaults?: object, useSessionStorage?: boolean) =>
    new BasePreferencesStorage('Store', defaults as Record<string, unknown>, useSessionStorage)
}

const stored = () => JSON.parse(localStorage.getItem(`${PREFIX}Store`) ?? 'null')

it('has no record until it has loaded, and then merges the stored one into its defaults', async () => {
  localStorage.setItem(`${PREFIX}Store`, '{"a":{"x":1}}')
  const store = (await start())({ a: { x: 0, y: 0 }, b: 0 })
  expect([store.get('a'), store.getStore()]).toEqual([undefined, undefined])
  await store.loaded
  expect(store.getStore()).toEqual({ a: { x: 1, y: 0 }, b: 0 })
  await vi.waitFor(() => expect(stored()).toEqual({ a: { x: 1, y: 0 }, b: 0 }))
})

it('applies changes made before it had loaded on top of the stored record', async () => {
  localStorage.setItem(`${PREFIX}Store`, '{"a":{"x":1},"b":1,"c":1}')
  const store = (await start())({ d: 0 })
  store.set('a', { y: 1 })
  store.set('a', { y: 2 })
  store.remove('b')
  expect(store.get('a')).toEqual({ y: 2 })
  await store.loaded
  expect(store.getStore()).toEqual({ a: { x: 1, y: 2 }, c: 1, d: 0 })
  await vi.waitFor(() => expect(stored()).toEqual({ a: { x: 1, y: 2 }, c: 1, d: 0 }))
})

it('moves an earlier version’s record out of local storage once', async () => {
  localStorage.setItem('Store', '"{\\"a\\":1}"')
  const store = (await start())()
  await store.loaded
  expect(store.get('a')).toBe(1)
  await vi.waitFor(() => expect(localStorage.getItem('Store')).toBeNull())
  expect(stored()).toEqual({ a: 1 })

  localStorage.setItem('Store', '{"a":2}')
  const next = (await start())()
  await next.loaded
  expect(next.get('a')).toBe(1)
  expect(localStorage.getItem('Store')).toBe('{"a":2}')
})

it('reports a record that is not JSON and starts from the defaults', async () => {
  const reported = vi.spyOn(console, 'error').mockImplementation(() => {})
  localStorage.setItem('Store', '{"a":')
  const store = (await start())({ a: 1 })
  await store.loaded
  expect(store.get('a')).toBe(1)
  expect(reported).toHaveBeenCalledExactlyOnceWith(expect.any(SyntaxError))
  await vi.waitFor(() => expect(localStorage.getItem('Store')).toBeNull())
})

it('shares its record with other stores of the same name', async () => {
  localStorage.setItem(`${PREFIX}Store`, '{"a":1}')
  const open = await start()
  const [first, second] = [open({ a: 0, b: 0 }), open()]
  second.set('c', 1)
  await Promise.all([first.loaded, second.loaded])
  first.set('a', 2)
  second.set('c', 2)
  const third = open({ a: 0, d: 0 })
  await third.loaded
  expect(first.getStore()).toEqual({ a: 2, b: 0, c: 2, d: 0 })
  await vi.waitFor(() => expect(stored()).toEqual({ a: 2, b: 0, c: 2, d: 0 }))
})

it('can use session storage, without looking for an earlier record there', async () => {
  localStorage.setItem('Store', '{"a":1}')
  const store = (await start())({ a: 0 }, true)
  await store.loaded
  expect(sessionStorage.getItem('Store')).toBe('{"a":0}')
})

it('carries on in memory if the device can’t be read, and leaves the stored record alone', async () => {
  localStorage.setItem(`${PREFIX}Store`, '{"a":1}')
  const open = await start()
  vi.spyOn(window, 'localStorage', 'get').mockImplementationOnce(() => {
    throw new DOMException('Access is denied for this document.', 'SecurityError')
  })
  const store = open({ b: 0 })
  await store.loaded
  store.set('b', 1)
  expect(store.getStore()).toEqual({ b: 1 })
  await Preferences.keys()
  expect(stored()).toEqual({ a: 1 })
})
