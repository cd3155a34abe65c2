import { expect, it } from 'vitest'
import { mayAsk, toGeolocationState } from './permissionRules'

it.each([
  [{ location: 'granted' }, 'granted'],
  [{ location: 'denied', coarseLocation: 'granted' }, 'granted'],
  [{ location: 'prompt', coarseLocation: 'prompt' }, 'prompt'],
  [{ location: 'prompt-with-rationale', coarseLocation: 'prompt' }, 'denied'],
  [{ location: 'denied', coarseLocation: 'denied' }, 'denied'],
] as const)('reads %o as a location that is %s', (status, state) => {
  expect(toGeolocationState(status)).toBe(state)
})

it.each([
  ['granted', false, false],
  ['granted', true, false],
  ['denied', false, true],
  ['denied', true, false],
  ['prompt', false, true],
  ['prompt', true, true],
] as const)('with "%s" and asked before: %s, the app may ask: %s', (state, askedBefore, may) => {
  expect(mayAsk(state, askedBefore)).toBe(may)
})
