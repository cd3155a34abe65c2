import { randomUUID } from 'node:crypto'
import { isEqual } from 'es-toolkit'
import { PushJsonAction } from '../../../src/core/realtime/PushJsonAction'
import { findUser } from '../../accounts/accounts'
import { requireUser } from '../../accounts/requireUser'
import type { Channel } from '../../chat/chat'
import { findMyChannel } from '../../chat/getMyChannel'
import { getJoinedChannel } from '../../chat/getWritableChannel'
import { postMessage } from '../../chat/messages/postMessage'
import { writeMessage } from '../../chat/messages/StoredMessage'
import { publishConversation } from '../../chat/publishConversation'
import type { Club } from '../../clubs/Club'
import { findClub, findVisibleClub } from '../../clubs/findClub'
import { Refusal } from '../../graphql/Refusal'
import { publishChange } from '../../meetups/attendance'
import { findMeetup } from '../../meetups/findMeetup'
import { isComing } from '../../meetups/Meetup'
import { topicOfPerson } from '../../realtime/Gateway'
import type { Context, Subject } from '../../subject'
import type { BackendData } from '../../subjects'
import { hasBlocked } from '../../users/blocks/hasBlocked'
import { isLocation } from '../isLocation'
import { createShares } from './createShares'

/** Somebody lets others see where they are, for an hour. */
export interface SharingSession {
  id: string
  userId: string
  /** Who can see the position: the guests of a meetup, the people in a conversation, or the members of a club. */
  sharedWith: { eventId: string } | { channelId: string } | { clubId: string }
  /**
   * The people who were in the conversation or the club when the share began, including the person who shares. It was
   * meant for them, so people who join later don't see it. Missing for a meetup: the guests have to find their host
   * whenever they come.
   */
  meantFor?: readonly string[]
  /** Milliseconds. */
  expiresAt: number
  isStopped: boolean
}

const isOver = ({ isStopped, expiresAt }: SharingSession): boolean => isStopped || expiresAt <= Date.now()

/** Whether the person is a guest of the meetup, or in the conversation or the club. */
function isParticipant({ sharedWith }: SharingSession, data: BackendData, personId: string): boolean {
  if ('eventId' in sharedWith) {
    const meetup = findMeetup(data, sharedWith.eventId)
    return meetup !== null && isComing(meetup, personId)
  }
  if ('clubId' in sharedWith) return findClub(data, sharedWith.clubId)?.memberIds.includes(personId) ?? false
  const channel = data.chat.channels.find(({ id }) => id === sharedWith.channelId)
  return (channel?.memberIds.includes(personId) && channel.requests?.[personId] !== 'declined') ?? false
}

const isSharedWith = (session: SharingSession, data: BackendData, personId: string): boolean =>
  (session.meantFor?.includes(personId) ?? true) && isParticipant(session, data, personId)

/** The people who can see where the person is. */
function getViewers(data: BackendData, session: SharingSession): string[] {
  const { people } = data.accounts
  return people.map(({ id }) => id).filter((id) => id !== session.userId && isSharedWith(session, data, id))
}

/**
 * Only the person can see it, and those with whom it is shared unless they are blocked, and only until the session
 * ends.
 */
const maySee = ({ data, caller }: Context, session: SharingSession): boolean =>
  caller !== null &&
  !isOver(session) &&
  (caller.id === session.userId ||
    (isSharedWith(session, data, caller.id) && !hasBlocked(data, session.userId, caller.id)))

/** Whether the caller may know where somebody is. */
export const maySeeLocation = (context: Context, userId: string): boolean =>
  context.caller?.id === userId ||
  context.data.locationSharing.some((session) => session.userId === userId && maySee(context, session))

/** Ends a session when its time is up, which tells everybody, unless somebody has ended it before. */
function awaitEnd(data: BackendData, session: SharingSession): void {
  const timer = setTimeout(() => {
    if (!session.isStopped) endShare(data, session)
  }, session.expiresAt - Date.now())
  timer.unref?.()
}

/** Returns nothing if they are sharing it already, for example if the response was lost and the app asks again. */
export function startSharing(
  data: BackendData,
  userId: string,
  sharedWith: SharingSession['sharedWith'],
  meantFor?: SharingSession['meantFor'],
): SharingSession | undefined {
  const { locationSharing, location } = data
  const isRunning = locationSharing.some(
    (session) => session.userId === userId && isEqual(session.sharedWith, sharedWith) && !isOver(session),
  )
  if (isRunning) return
  const session = {
    id: randomUUID(),
    userId,
    sharedWith,
    meantFor,
    expiresAt: Date.now() + location.sharedForMs,
    isStopped: false,
  }
  locationSharing.push(session)
  awaitEnd(data, session)
  return session
}

/** Returns the meetup whose guests it was shared with, unless that has been called off. */
export function endShare(data: BackendData, session: SharingSession) {
  session.isStopped = true
  for (const id of [session.userId, ...getViewers(data, session)])
    data.realtime.publish(topicOfPerson({ id }), PushJsonAction.LOCATION_SHARE_ENDED, {
      sessionId: session.id,
    })
  const event = 'eventId' in session.sharedWith ? findMeetup(data, session.sharedWith.eventId) : null
  if (event) publishChange(data, event)
  return event
}

/**
 * Ends the shares of people who have left the conversation or the club, whose meetup was called off, or who have
 * blocked everybody else there. Call it when somebody has left: if they come back, they don't see the shares that began
 * before.
 */
export function endLostShares(data: BackendData): void {
  const isLost = (session: SharingSession) =>
    !isSharedWith(session, data, session.userId) ||
    ('channelId' in session.sharedWith &&
      getViewers(data, session).every((id) => hasBlocked(data, session.userId, id)))
  for (const session of data.locationSharing) {
    if (isOver(session)) continue
    if (isLost(session)) endShare(data, session)
    else session.meantFor = session.meantFor?.filter((id) => isParticipant(session, data, id))
  }
}

function stopSharing(context: Context, sessionId: string) {
  const me = requireUser(context)
  const session = context.data.locationSharing.find(({ id }) => id === sessionId)
  if (session?.userId !== me.id) throw new Refusal('This is not your location')
  return { me, session, event: endShare(context.data, session), channel: findChannel(session, context) }
}

const findChannel = ({ sharedWith }: SharingSession, context: Context): Channel | null =>
  'channelId' in sharedWith ? findMyChannel(context, sharedWith.channelId) : null

const listActive = (context: Context, isMeant: (session: SharingSession) => boolean): SharingSession[] =>
  context.data.locationSharing.filter((session) => isMeant(session) && maySee(context, session))

/** Oldest first. */
export const locationSharing: Subject<SharingSession[]> = {
  createData: createShares,
  fields: {
    Query: {
      locationSharingSession: (_source, { id }, { data }) =>
        data.locationSharing.find((session) => session.id === id),
    },
    Mutation: {
      createDmLocationSharingSession(_source, { input }, context) {
        const me = requireUser(context)
        const channel = getJoinedChannel(context, input.channelId)
        if (channel.club) throw new Refusal('This is no conversation')
        if (!isLocation(input.location)) throw new Refusal('A location is a longitude and a latitude')
        context.data.location.set(me.id, input.location)
        const session = startSharing(context.data, me.id, { channelId: channel.id }, [...channel.memberIds])
        if (session) {
          const metadata = { locationShareSessionId: session.id }
          const news = writeMessage('', { messageType: 'dm-location-share', metadata })
          postMessage(context, channel.id, me.id, news)
          publishConversation(context.data, channel, 'changed')
        }
        return { me, channel }
      },
      stopLocationSharingSession: (_source, { input }, context) => stopSharing(context, input.sessionId),
      stopDmLocationSharingSession: (_source, { input }, context) => stopSharing(context, input.sessionId),
    },
    Channel: {
      activeLocationSharingSessions: ({ id }: Channel, _args, context) =>
        listActive(context, ({ sharedWith }) => 'channelId' in sharedWith && sharedWith.channelId === id),
    },
    Club: {
      activeLocationSharingSessions: ({ id }: Club, _args, context) =>
        listActive(context, ({ sharedWith }) => 'clubId' in sharedWith && sharedWith.clubId === id),
    },
    LocationSharingSession: {
      channel: (session: SharingSession, _args, context) => findChannel(session, context),
      club: ({ sharedWith }: SharingSession, _args, context) =>
        'clubId' in sharedWith ? findVisibleClub(context, sharedWith.clubId) : null,
      user: ({ userId }: SharingSession, _args, { data }) => findUser(data.accounts, userId),
      location(session: SharingSession, _args, context) {
        if (!maySee(context, session)) return null
        const [longitude, latitude] = JSON.parse(
          context.data.location.get(session.userId) ?? '[]',
        ) as number[]
        return longitude === undefined ? null : { latitude, longitude }
      },
      expiresAt: ({ expiresAt }: SharingSession) => new Date(expiresAt).toISOString(),
      isStopped: isOver,
    },
  },
}
