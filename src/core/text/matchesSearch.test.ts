import { expect, it } from 'vitest'
import { matchesSearch } from './matchesSearch'

it.each([
  ['jose', 'José Müller'],
  ['JOSÉ', 'Jose'],
  ['ismail', 'İsmail'],
  ['isik', 'Işık'],
  ['lukasz', 'Łukasz'],
  ['ØYSTEIN', 'oystein'],
  ['タナカ', 'ﾀﾅｶ'],
  ['@ｈａｎａ２', 'hana2'],
])('somebody who types "%s" finds %s', (text, name) => {
  expect(matchesSearch(text, [null, name])).toBe(true)
})

it('finds nobody whose name is different', () => {
  expect(matchesSearch('jose', ['Josh', undefined])).toBe(false)
})
