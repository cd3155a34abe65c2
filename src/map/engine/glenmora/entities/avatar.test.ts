import { expect, it } from 'vitest'
import { chooseClip } from './avatar'

const CLIPS = { idle: 'stand', walk: 'walk', run: '', drive: 'car' }

it.each([
  [0, 'stand'],
  [0.9, 'stand'],
  [5, 'walk'],
  [10, 'walk'],
  [30, 'car'],
])('at %f km/h the avatar does "%s"', (kmh, clip) => {
  expect(chooseClip(CLIPS, kmh)).toBe(clip)
})
