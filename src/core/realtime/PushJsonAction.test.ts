import { expect, it } from 'vitest'
import { createPush, PushJsonAction, readPush } from './PushJsonAction'

const { MEETUP_CHECK_IN, PERMANENT_BAN, SUSPEND, UNPIN_MESSAGE, WARN } = PushJsonAction
const arrival = { eventId: 'm', userId: 'ada', passcode: 'M-ADA' }

it.each<[string, unknown, PushJsonAction, unknown]>([
  ['all of it', { ...createPush(MEETUP_CHECK_IN, arrival) }, MEETUP_CHECK_IN, arrival],
  ['nothing of another push', createPush(WARN, {}), MEETUP_CHECK_IN, undefined],
  ['nothing of what is no push', null, WARN, undefined],
  ['what does not need any data', { action: WARN }, WARN, {}],
  ['only what is known', { action: WARN, actionData: { isForged: true } }, WARN, {}],
  [
    'what can be missing as missing, when it has another shape',
    { action: PERMANENT_BAN, actionData: { reasons: 'SPAM' } },
    PERMANENT_BAN,
    { reasons: undefined },
  ],
  [
    'a time that is written as a text',
    { action: SUSPEND, actionData: { expirationMs: '7' } },
    SUSPEND,
    { expirationMs: 7 },
  ],
  [
    'a change of a message',
    createPush(UNPIN_MESSAGE, { chatv2MessageId: '9' }),
    UNPIN_MESSAGE,
    { chatv2MessageId: '9' },
  ],
  [
    'no change of a message without the category of the chat',
    { action: UNPIN_MESSAGE, actionData: { chatv2MessageId: '9' } },
    UNPIN_MESSAGE,
    undefined,
  ],
])('gives %s', (_, push, action, data) => {
  expect(readPush(push, action)).toEqual(data)
})

it.each([undefined, 'm', { ...arrival, userId: 7 }])(
  'refuses %j for the data of a check-in',
  (actionData) => {
    expect(() => readPush({ action: MEETUP_CHECK_IN, actionData }, MEETUP_CHECK_IN)).toThrow(
      'Expected a text',
    )
  },
)
