import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { canProceedOrSaveEvent, getHintOnMissing } from './canProceedOrSaveEvent'

beforeEach(() => void vi.useFakeTimers({ now: new Date('2030-01-05T10:10:40') }))
afterEach(() => void vi.useRealTimers())

const at = (time: string) => new Date(`2030-01-${time}`).toISOString()
const meetup = { name: 'Walk', date: at('05T10:15'), endDate: at('05T11:00') }
const fine = { isQuillmarLiveEventInvalid: false, isMeetupOutsideOfMaxBattleHours: false }

it.each([
  ['is complete', {}, {}, true],
  ['has a name of three spaces', { name: '   ' }, {}, true],
  ['has a name of two letters', { name: 'Go' }, {}, false],
  ['starts in this minute', { date: at('05T10:10') }, {}, false],
  ['starts on an earlier day', { date: at('04T23:00') }, {}, false],
  ['has no end', { endDate: undefined }, {}, false],
  ['is too short', { endDate: at('05T10:20') }, {}, true],
  ['ends when it starts', { endDate: meetup.date }, {}, false],
  ['is as long as it may be', { endDate: at('08T10:15') }, {}, true],
  ['is longer', { endDate: at('08T10:20') }, {}, false],
  ['is outside its live event', {}, { isQuillmarLiveEventInvalid: true }, false],
  ['is outside the battle hours', {}, { isMeetupOutsideOfMaxBattleHours: true }, false],
])('decides whether to accept a new meetup that %s', (_, changes, problems, isFine) => {
  expect(canProceedOrSaveEvent({ ...meetup, ...changes }, { ...fine, ...problems })).toBe(isFine)
})

it.each([
  ['the title', { name: 'Go', date: at('04T23:00') }, 'MEETUP_NEEDS_TITLE'],
  ['a start that has passed', { date: at('04T23:00') }, 'MEETUP_NEEDS_LATER_START'],
  ['an end that does not fit', {}, 'MEETUP_NEEDS_OTHER_TIMES'],
])('the form says what is missing: %s', (_, changes, hint) => {
  expect(getHintOnMissing({ ...meetup, ...changes })).toBe(hint)
})
