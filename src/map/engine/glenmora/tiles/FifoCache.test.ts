import { expect, it } from 'vitest'
import { FifoCache } from './FifoCache'

it('forgets the oldest things once the total is too large, however often they are read', () => {
  const cache = new FifoCache(10)
  for (const id of ['a', 'b', 'c']) {
    cache.set(id, { byteLength: 4 })
    cache.get('a')
  }
  expect(['a', 'b', 'c'].filter((id) => cache.get(id))).toEqual(['b', 'c'])
  cache.set('large', { byteLength: 9 })
  expect(['b', 'c', 'large'].filter((id) => cache.get(id))).toEqual(['large'])
})
