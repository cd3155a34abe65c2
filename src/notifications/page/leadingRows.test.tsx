import { screen, waitFor } from '@testing-library/react'
import { beforeEach, expect, it, vi } from 'vitest'
import { entryPointTracker } from '@/core/analytics/entryPointTracker'
import { getAddress } from '../../../testing/Address'
import { openNotification } from './openNotifications.testing'

const MESSAGE = { channelId: 'c2', chatv2MessageId: 'm3' }
const MEETUP = { clubId: 'c1', eventId: 'e4', eventName: 'Sunday picnic' }

beforeEach(() => {
  vi.spyOn(console, 'info').mockReturnValue()
})

it.each([
  ['mention', { ...MESSAGE, clubId: 'c1', clubName: 'Raiders' }, '/clubs/c1/c2?messageId=m3'],
  ['direct_message_mention', MESSAGE, '/messages/channel/c2?messageId=m3'],
  ['message_request', { channelId: 'c2' }, '/messages/channel/c2'],
  ['message_request', null, '/messages/requests'],
  ['event_invite', MEETUP, '/clubs/c1/feed?eventId=e4'],
  ['event_soon', MEETUP, '/clubs/c1/feed?eventId=e4&showMeetupDetails=true'],
  ['club_invite_received', { clubId: 'c1', status: 'accepted' }, '/clubs?clubId=c1'],
])('leads from a notification of type %s about %j to %s', async (type, metadata, path) => {
  const { user } = openNotification(type, metadata)
  await user.click(await screen.findByText('Bruno Okafor'))
  await waitFor(() => expect(getAddress()).toBe(path))
  if (type === 'direct_message_mention')
    expect(entryPointTracker.getLatestEntryPoint()).toBe('notifications-dm')
})

it.each([
  ['mention', { ...MESSAGE, clubId: 'c1', chatv2MessageId: 3 }],
  ['direct_message_mention', [MESSAGE]],
  ['event_invite', { ...MEETUP, eventId: null }],
  ['event_soon', null],
  ['club_invite_received', { clubId: 'c1', pendingClubInviteId: 'i5' }],
])('shows one of type %s about %j, which leads nowhere', async (type, metadata) => {
  const { user } = openNotification(type, metadata)
  await user.click(await screen.findByText('Bruno Okafor'))
  expect(getAddress()).toBe('/notifications')
})

it.each([
  ['mention', 'Bruno Okafor mentioned you in a group.'],
  ['club_invite_received', 'Bruno Okafor invited you to a group.'],
])('writes a whole sentence for one of type %s about a group without a name', async (type, text) => {
  openNotification(type, { clubId: 'c1', clubName: null })
  await screen.findByText('Bruno Okafor')
  expect(document.body.textContent).toContain(text)
})
