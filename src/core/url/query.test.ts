import { expect, it } from 'vitest'
import { mergeQuery, parseQuery, setSearchParams } from './query'

it('reads repeated keys as lists, and "true" and "false" as booleans', () => {
  expect(parseQuery('?a=1&b=x%20y&a=2&c=true&d=false&e=')).toEqual({
    a: ['1', '2'],
    b: 'x y',
    c: true,
    d: false,
    e: '',
  })
})

it.each([
  [{ clubId: undefined }, '?clubId=5&z=3', 'z=3'],
  [{ a: 'x&y', b: 2 }, undefined, 'a=x%26y&b=2'],
  [{ b: '2' }, 'a=true&b=1&c=1&c=2', 'a=true&b=2&c=1&c=2'],
])('applies %o to a query', (values, query, merged) => {
  expect(mergeQuery(values, query)).toBe(merged)
})

it('sets parameters and the fragment of an address', () => {
  expect(setSearchParams('https://a.example/p?x=1#old', { x: '2', y: '' }, 'new')).toBe(
    'https://a.example/p?x=2#new',
  )
})
