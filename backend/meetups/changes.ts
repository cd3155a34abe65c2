import { GraphQLErrorCode } from '../../src/core/graphql/GraphQLErrorCode'
import { PushJsonAction } from '../../src/core/realtime/PushJsonAction'
import { MAX_NAME_LENGTH } from '../../src/meetups/form/MAX_NAME_LENGTH'
import type { Person } from '../accounts/people'
import { requireUser } from '../accounts/requireUser'
import { shareInto } from '../chat/shareInto'
import { type Club, getClubPermissions, topicOfClub } from '../clubs/Club'
import { findClub } from '../clubs/findClub'
import { isMember } from '../clubs/findMembers'
import { Refusal } from '../graphql/Refusal'
import type { Fields } from '../graphql/resolveFields'
import { savePicture } from '../images/images'
import { isInappropriate } from '../isInappropriate'
import { readPlace } from '../location/readPlace'
import { endLostShares, startSharing } from '../location/sharing/sharing'
import { removeNotifications } from '../notifications/removeNotifications'
import type { Context } from '../subject'
import { hasBlocked } from '../users/blocks/hasBlocked'
import { publishChange } from './attendance'
import { getMeetup } from './findMeetup'
import { accept, hasStarted, isOver, type Meetup } from './Meetup'
import { notifyInvited } from './notifyInvited'
import { putOnMap } from './putOnMap'

function canManage({ data }: Context, { creatorId, clubId }: Meetup, { id }: Person): boolean {
  const club = findClub(data, clubId)
  return creatorId === id || (club !== null && getClubPermissions(club, id).includes('MANAGE_EVENTS'))
}

function getManagedMeetup(context: Context, eventId: string): Meetup {
  const meetup = getMeetup(context, eventId)
  if (!canManage(context, meetup, requireUser(context)))
    throw new Refusal('Only its host can change the meetup')
  return meetup
}

/** Far more than the form accepts. */
const MAX_TEXT_LENGTH = 2000

const isFineName = (name: string): boolean =>
  name.trim().length >= 3 && name.length <= MAX_NAME_LENGTH && !isInappropriate(name)

interface Contents {
  name: string
  details: string
  address: string
}

export function checkContents({ name, details, address }: Contents): void {
  if (Math.max(details.length, address.length) > MAX_TEXT_LENGTH) throw new Refusal('The text is too long')
  const findings: [isWrong: boolean, code: number][] = [
    [!isFineName(name), GraphQLErrorCode.INAPPROPRIATE_NAME],
    [isInappropriate(details), GraphQLErrorCode.INAPPROPRIATE_DETAILS],
    [isInappropriate(address), GraphQLErrorCode.INAPPROPRIATE_ADDRESS],
  ]
  const subCodes = findings.filter(([isWrong]) => isWrong).map(([, code]) => code)
  if (!subCodes.length) return
  throw new Refusal('The contents of the meetup are refused', {
    code: GraphQLErrorCode.EVENT_VALIDATION_FAILED,
    subCodes,
  })
}

const GRANTS: Record<string, string> = {
  MRL_COMMUNITY_AMBASSADOR: 'MARKED_CA_EVENT',
  COMMUNITY_LEADER: 'MARKED_CL_EVENT',
  PLAY_MORLET: 'MARKED_PLAY_MORLET_EVENT',
  GRIMH_COMMUNITY_AMBASSADOR: 'MARKED_GRIMH_CA_EVENT',
}

export function readTimes({ eventTime, eventEndTime }: { eventTime: string; eventEndTime?: string | null }) {
  const [startsAt, endsAt] = [eventTime, eventEndTime ?? ''].map(Date.parse) as [number, number]
  if (!(startsAt > Date.now()) || endsAt <= startsAt) throw new Refusal('Nobody can be there at that time')
  return { startsAt, endsAt: endsAt || null }
}

/** Only members of the meetup's group can be named. People who have blocked the caller are left out, too. */
export const findGuests = (context: Context, club: Club | null, userIds: readonly string[]): string[] =>
  userIds.filter(
    (id) =>
      club && isMember(club, id, context.data) && !hasBlocked(context.data, id, requireUser(context).id),
  )

/** The mark of the programme that the caller belongs to. */
export const getMark = (context: Context): string[] =>
  context.data.badges
    .get(requireUser(context).id)
    .badges.flatMap(({ alias }) => GRANTS[alias] ?? [])
    .slice(0, 1)

export const changeMutations: Fields['Mutation'] = {
  async editEvent(_source, { input }, context) {
    const event = getManagedMeetup(context, input.eventId)
    if (hasStarted(event)) throw new Refusal('The meetup has begun')
    const times = readTimes(input)
    checkContents(input)
    if (input.hasEventPhotoChanged) {
      event.photoId = input.avatarFile ? await savePicture(context.data.images, input.avatarFile) : null
    }
    if (input.createdByCommunityAmbassador !== event.badgeGrants.length > 0) {
      event.badgeGrants = input.createdByCommunityAmbassador ? getMark(context) : []
    }
    Object.assign(event, {
      name: input.name,
      details: input.details,
      address: input.address,
      place: readPlace(input.location),
      ...times,
      allInvited: input.allInvited,
      liveEventId: input.quillmarLiveEventId || null,
      discordChannelId: input.discordChannelId ?? null,
      commentsPermissions: input.commentsPermissions ?? event.commentsPermissions,
    })
    const club = findClub(context.data, event.clubId)
    const newcomers = findGuests(context, club, input.userIds).filter((id) => !event.answers.has(id))
    event.answers = new Map([...event.answers, ...accept(newcomers)])
    notifyInvited(context.data, event, requireUser(context).id, newcomers)
    putOnMap(context.data, event)
    publishChange(context.data, event)
    return { event }
  },
  deleteEvent(_source, { input }, context) {
    const event = getManagedMeetup(context, input.eventId)
    context.data.meetups.known.delete(event.id)
    context.data.mapObjects.placed.delete(event.id)
    endLostShares(context.data)
    removeNotifications(context.data, ({ metadata }) => metadata?.eventId === event.id)
    publishChange(context.data, event)
    const club = findClub(context.data, event.clubId)
    if (club) {
      const removed = { clubId: club.id, eventId: event.id }
      context.data.realtime.publish(topicOfClub(club), PushJsonAction.MODERATION_CLUB_EVENT_REMOVED, removed)
    }
    return { success: true, removedEventId: event.id }
  },
  shareEvent(_source, { input }, context) {
    const event = getMeetup(context, input.eventId)
    const answer = shareInto(
      context,
      input.channelIds,
      { messageType: 'reminder', metadata: { activityReminderId: event.id } },
      (club) => {
        if (event.isPrivate && club?.id !== event.clubId) throw new Refusal('The meetup is private')
      },
    )
    return { ...answer, channelIds: input.channelIds }
  },
  createLink(_source, { input }, context) {
    requireUser(context)
    const event = getMeetup(context, input.eventId)
    if (event.isPrivate) throw new Refusal('The meetup is private')
    return { link: { url: `${context.origin}/e/${event.id}`, event } }
  },
  reportEvent(_source, { input }, context) {
    requireUser(context)
    return { success: getMeetup(context, input.eventId).creatorId !== context.caller?.id }
  },
  createEventLocationSharingSession(_source, { input }, context) {
    const me = requireUser(context)
    const event = getMeetup(context, input.eventId)
    const isCheckedIn = event.answers.get(me.id) === 'CHECKED_IN'
    if (event.creatorId !== me.id || !isCheckedIn || !hasStarted(event) || isOver(event)) {
      throw new Refusal('Only a host who is there can be followed')
    }
    context.data.location.set(me.id, input.location)
    startSharing(context.data, me.id, { eventId: event.id })
    publishChange(context.data, event)
    return { me, event }
  },
}
