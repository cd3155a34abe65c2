import { expect, it } from 'vitest'
import { joinWithSeparator } from './joinWithSeparator'

it.each([
  [[], []],
  [['park'], ['park']],
  [
    ['park', ['cafe', 'pier'], ''],
    ['park', '·', ['cafe', 'pier'], '·', ''],
  ],
])('separates %j', (items, joined) => {
  expect(joinWithSeparator(items, '·')).toEqual(joined)
})
