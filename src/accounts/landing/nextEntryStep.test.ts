import { expect, it } from 'vitest'
import { nextEntryStep } from './nextEntryStep'

const ADULT = { initialLaunchBirthday: '1990-05-04T00:00:00.000Z', isMinor: false }
const AGREED = { ...ADULT, acceptedTOS: true, seenPrivacyPolicy: true }

it.each([
  ['a new device', {}, false, 'birthday'],
  ['a record that could not be read', undefined, false, 'birthday'],
  ['a minor who has agreed to everything', { ...AGREED, isMinor: true }, true, 'birthday'],
  ['an adult', ADULT, true, 'legal'],
  ['an adult who has seen the terms only', { ...ADULT, acceptedTOS: true }, false, 'legal'],
  ['an adult who has declined new terms', { ...AGREED, acceptedTOS: undefined }, false, 'legal'],
  ['somebody who has agreed to everything', AGREED, false, 'authentication'],
  ['somebody who also has a login from a game', AGREED, true, 'sharedLogin'],
])('%s', (_, known, hasSharedLogin, step) => {
  expect(nextEntryStep(known, hasSharedLogin)).toBe(step)
})
