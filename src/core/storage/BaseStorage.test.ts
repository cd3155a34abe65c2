import { beforeEach, describe, expect, it, vi } from 'vitest'

/** Opens a store as the next start of the app does. */
const start = async (defaults?: object, useSessionStorage?: boolean) => {
  vi.resetModules()
  const { BaseStorage } = await import('./BaseStorage')
  return new BaseStorage('Store', defaults as Record<string, unknown>, useSessionStorage)
}

const stored = () => JSON.parse(localStorage.getItem('Store')!)

describe('a store reads', () => {
  const reported = vi.fn()
  beforeEach(() => {
    reported.mockClear()
    vi.spyOn(console, 'error').mockImplementation(reported)
  })

  it.each([
    ['nothing', null, { a: { x: 0, z: 0 } }],
    ['a record, over its defaults', '{"a":{"x":1},"b":null}', { a: { x: 1, z: 0 }, b: null }],
    ['a record that was written as text twice', '"{\\"b\\":1}"', { a: { x: 0, z: 0 }, b: 1 }],
    ['an empty text', '""', { a: { x: 0, z: 0 } }],
    ['a list', '[1]', { a: { x: 0, z: 0 } }],
    ['nothing where its default is an object', '{"a":null,"b":1}', { a: { x: 0, z: 0 }, b: 1 }],
    ['a list where its default is an object', '{"a":[1]}', { a: { x: 0, z: 0 } }],
  ])('%s', async (_, text, record) => {
    if (text) localStorage.setItem('Store', text)
    const store = await start({ a: { x: 0, z: 0 } })
    expect(store.getStore()).toEqual(record)
    expect(stored()).toEqual(record)
    expect(reported).not.toHaveBeenCalled()
  })

  it('text that is not JSON once, reports it and starts from the defaults', async () => {
    localStorage.setItem('Store', '{"a":')
    expect((await start({ a: 1 })).get('a')).toBe(1)
    expect((await start({ a: 1 })).get('a')).toBe(1)
    expect(reported).toHaveBeenCalledExactlyOnceWith(expect.any(SyntaxError))
  })
})

describe('a value that is set', () => {
  it.each([
    ['joins an object', { x: 1, y: [1] }, { x: 3 }, { x: 3, y: [1] }],
    ['joins an array element by element', [1, { x: 1 }, 3], [4, { y: 2 }], [4, { x: 1, y: 2 }, 3]],
    ['takes the place of another kind', { x: 1 }, [4], [4]],
    ['takes the place of an array', [1, 2], { x: 1 }, { x: 1 }],
    ['may be null', { x: 1 }, null, null],
    ['changes nothing when there is none', { x: 1 }, undefined, { x: 1 }],
    ['is kept in its JSON form', 1, new Date(0), '1970-01-01T00:00:00.000Z'],
  ])('%s', async (_, old, value, result) => {
    localStorage.setItem('Store', JSON.stringify({ a: old }))
    const store = await start()
    expect(store.set('a', value)).toEqual({ a: result })
    expect(store.get('a')).toEqual(result)
    expect(stored()).toEqual({ a: result })
  })

  it('is a copy that later changes to the original do not affect', async () => {
    const store = await start()
    const value = { x: 1 }
    store.set('a', value)
    value.x = 2
    expect(store.get('a')).toEqual({ x: 1 })
  })
})

it('tells each subscriber of a key once what was set, or that it was removed', async () => {
  const store = await start({ a: { x: 1 }, b: 1 })
  const subscriber = vi.fn()
  const former = vi.fn()
  store.subscribe('a', subscriber)
  store.subscribe('a', subscriber)
  store.subscribe('a', former)
  store.unsubscribe('a', former)
  store.set('b', 2)
  store.set('a', { y: 2 })
  expect(subscriber).toHaveBeenCalledExactlyOnceWith({ y: 2 }, { a: { x: 1, y: 2 }, b: 2 })
  store.remove('a')
  expect(subscriber).toHaveBeenLastCalledWith(undefined, { b: 2 })
  expect(former).not.toHaveBeenCalled()
})

it('is empty after being cleared, until the next start brings back the defaults', async () => {
  const store = await start({ a: 1 })
  const subscriber = vi.fn()
  store.subscribe('a', subscriber)
  store.clear()
  expect([store.get('a'), stored()]).toEqual([undefined, {}])
  expect(subscriber).not.toHaveBeenCalled()
  expect((await start({ a: 1 })).get('a')).toBe(1)
})

it('can use session storage', async () => {
  ;(await start({ a: 1 }, true)).set('a', 2)
  expect(sessionStorage.getItem('Store')).toBe('{"a":2}')
  expect(localStorage.length).toBe(0)
})

it('does not let a record’s keys change what objects inherit', async () => {
  localStorage.setItem('Store', '{"a":{"__proto__":{"stored":1}}}')
  const store = await start({ a: {} })
  store.set('a', JSON.parse('{"__proto__":{"set":1},"constructor":{"prototype":{"set":1}}}'))
  for (const object of [{}, store.get('a')]) {
    expect(object).not.toHaveProperty('stored')
    expect(object).not.toHaveProperty('set')
  }
  expect(store.get('constructor')).toBeUndefined()
})

it('keeps what another tab has stored since', async () => {
  const store = await start({ a: 1 })
  localStorage.setItem('Store', '{"a":2,"b":1}')
  store.set('c', 1)
  expect(store.getStore()).toEqual({ a: 2, b: 1, c: 1 })
  expect(stored()).toEqual({ a: 2, b: 1, c: 1 })
})

it('carries on in memory if the device is full', async () => {
  const store = await start({ a: 1 })
  const full: Partial<Storage> = {
    getItem: () => '{"a":1}',
    setItem: () => {
      throw new DOMException('The quota has been exceeded.', 'QuotaExceededError')
    },
  }
  vi.spyOn(window, 'localStorage', 'get').mockReturnValue(full as Storage)
  store.set('a', 2)
  store.set('b', 1)
  expect(store.getStore()).toEqual({ a: 2, b: 1 })
})

it('carries on in memory if the browser refuses storage', async () => {
  vi.spyOn(window, 'localStorage', 'get').mockImplementation(() => {
    throw new DOMException('Access is denied for this document.', 'SecurityError')
  })
  const store = await start({ a: 1 })
  store.set('a', 2)
  expect(store.get('a')).toBe(2)
})
