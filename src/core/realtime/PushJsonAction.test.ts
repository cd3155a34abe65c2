import { expect, it } from 'vitest'
import { createPush, PushJsonAction, readPush } from './PushJsonAction'

const {
  DM_UNREAD_COUNT,
  MEETUP_CHECK_IN,
  MRL_BEACON_UPDATE,
  PERMANENT_BAN,
  SUSPEND,
  UNPIN_MESSAGE,
  UPDATE_EPHEMERAL_CHAT_MEMBERS,
  WARN,
} = PushJsonAction
const arrival = { eventId: 'm', userId: 'ada', passcode: 'M-ADA' }

it.each<[string, unknown, PushJsonAction, unknown]>([
  ['all of it', { ...createPush(MEETUP_CHECK_IN, arrival) }, MEETUP_CHECK_IN, arrival],
  ['nothing of another push', createPush(WARN, {}), MEETUP_CHECK_IN, undefined],
  ['nothing of something that is not a push', null, WARN, undefined],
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
    'somebody who has left a chat, without their name',
    {
      action: UPDATE_EPHEMERAL_CHAT_MEMBERS,
      actionData: { channelId: 'c', userId: 'u', updateType: 'removed' },
    },
    UPDATE_EPHEMERAL_CHAT_MEMBERS,
    { channelId: 'c', userId: 'u', updateType: 'removed', name: '' },
  ],
  [
    'a flare with times in milliseconds, from somebody who may not be a friend',
    {
      action: MRL_BEACON_UPDATE,
      actionData: {
        updateType: 'created',
        dropId: 'd',
        beaconId: 'b',
        beaconData: { createdAt: 1, expiresAt: 2, userId: 'u', beaconCreator: {} },
      },
    },
    MRL_BEACON_UPDATE,
    {
      updateType: 'created',
      dropId: 'd',
      beaconId: 'b',
      beaconData: {
        createdAt: '1970-01-01T00:00:00.001Z',
        expiresAt: '1970-01-01T00:00:00.002Z',
        userId: 'u',
        beaconCreator: { isMyFriend: false, avatarUrl: undefined },
      },
    },
  ],
  [
    'nothing of counts in a form that only other clients know',
    { action: DM_UNREAD_COUNT, actionData: { count: 3 } },
    DM_UNREAD_COUNT,
    undefined,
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
])('reads %s', (_, push, action, data) => {
  expect(readPush(push, action)).toEqual(data)
})

it.each([undefined, 'm', { ...arrival, userId: 7 }])(
  'does not accept %j as the data of a check-in',
  (actionData) => {
    expect(() => readPush({ action: MEETUP_CHECK_IN, actionData }, MEETUP_CHECK_IN)).toThrow(
      'Expected a text',
    )
  },
)
