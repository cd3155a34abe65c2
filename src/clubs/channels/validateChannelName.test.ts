import { expect, it } from 'vitest'
import { validateChannelName } from './validateChannelName'

const LENGTH = 'ERROR_INVALID_CHANNEL_NAME'
const CHARACTERS = 'ERROR_CHANNEL_INVALID_CHARACTERS'

it.each([
  ['ab', LENGTH],
  ['a'.repeat(30), undefined],
  ['a'.repeat(31), LENGTH],
  ['🎉'.repeat(15), undefined],
  ['🎉'.repeat(16), LENGTH],
  ['raids-2_go', undefined],
  ['Größe', undefined],
  ['รูปภาพ', undefined],
  ['हिन्दी', undefined],
  ['#1*', undefined],
  ['a b', CHARACTERS],
  ['a ', CHARACTERS],
  ['-abc', CHARACTERS],
  ['_abc', CHARACTERS],
  ['ab!', CHARACTERS],
  // Joined emoji contain an invisible character of another kind.
  ['👨‍👩‍👧', CHARACTERS],
])('checks the channel name %j: %s', (name, error) => {
  expect(validateChannelName(name)).toEqual({ isValid: !error, ...(error && { error }) })
})
