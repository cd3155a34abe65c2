import { expect, it } from 'vitest'
import { getNotificationPath, type NotificationData } from './getNotificationPath'

it.each<[NotificationData, string | null]>([
  [{ type: 'club_invite_received' }, '/notifications'],
  [{ type: 'friend_invite_received' }, '/notifications'],
  [{ type: 'mention', clubId: '5', channelId: '9', chatv2MessageId: '77' }, '/clubs/5/9?messageId=77'],
  [{ type: 'mention', clubId: '5', channelId: '9' }, '/clubs/5/9'],
  [{ type: 'mention', channelId: '9' }, null],
  [{ type: 'direct_message', channelId: '9' }, '/messages/channel/9'],
  [{ type: 'direct_message_mention', channelId: '9' }, '/messages/channel/9'],
  [{ type: 'direct_message' }, null],
  [{ type: 'message_request' }, '/messages/requests'],
  [{ type: 'event_soon', quillmarPayload: '/clubs/5/feed?eventId=7' }, '/clubs/5/feed?eventId=7'],
  [{ type: 'post_created' }, null],
  [{ type: 'something_new', quillmarPayload: '/map' }, '/map'],
  [{ type: 'something_new' }, null],
  // A notification can only open pages of the app, never another site.
  [{ type: 'event_soon', quillmarPayload: 'https://elsewhere.example/' }, null],
  [{ type: 'event_soon', quillmarPayload: '//elsewhere.example/' }, null],
  [{ type: 'direct_message', channelId: '9/../../x?a=b#c' }, '/messages/channel/9%2F..%2F..%2Fx%3Fa%3Db%23c'],
])('%j leads to %s', (data, path) => expect(getNotificationPath(data)).toBe(path))
