import { expect, it } from 'vitest'
import { decodeActionData, encodeActionData } from './actionData'

it('encodes data as base64 for an address', () => {
  expect(encodeActionData({ game: 'MRL' })).toBe('eyJnYW1lIjoiTVJMIn0%3D')
})

it.each(['Ada', 'Léa’s クラブ 🎈', ''])('reads back what it has encoded: %j', (name) => {
  expect(decodeActionData(encodeActionData({ name, none: undefined }))).toEqual({ name })
})

it.each([null, '', '%', 'e30%', 'no base64!', btoa('{"a"'), btoa('null'), btoa('7')])(
  'reads %j as empty',
  (text) => expect(decodeActionData(text)).toEqual({}),
)
