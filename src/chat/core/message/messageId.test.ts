import { expect, it } from 'vitest'
import { compareMessageIds, isMessageId, messageIdFromTime, messageIdToTime } from './messageId'

const EPOCH = Date.UTC(2010, 0)
const NOW = Date.UTC(2026, 11, 24)

it.each([
  [EPOCH, '0'],
  [EPOCH + 1, '2097152'],
  [NOW, '1123583577292800000'],
])('%i ms is the id %s', (time, id) => {
  expect(messageIdFromTime(time)).toBe(id)
  expect(messageIdToTime(id)).toBe(time)
  const lastOfTheMillisecond = String(BigInt(id) + 2n ** 21n - 1n)
  expect(messageIdToTime(lastOfTheMillisecond)).toBe(time)
  expect(messageIdToTime(String(BigInt(id) + 2n ** 21n))).toBe(time + 1)
})

it('knows no time for anything else', () => {
  expect(['', '-5', '1e9', 'abc', 5, undefined].filter(isMessageId)).toEqual([])
  expect(() => messageIdToTime('abc')).toThrow('abc')
})

it('sorts ids that are too large for numbers', () => {
  const ids = ['9', '10', '1123583577292800000', '1123583577292800001']
  expect(ids.toReversed().sort(compareMessageIds)).toEqual(ids)
})
