import { randomUUID } from 'node:crypto'
import { PushJsonAction } from '../../src/core/realtime/PushJsonAction'
import { requireUser } from '../accounts/requireUser'
import { type Club, topicOfClub } from '../clubs/Club'
import { getManagedClub } from '../clubs/findClub'
import { Refusal } from '../graphql/Refusal'
import type { Fields } from '../graphql/resolveFields'
import { savePicture } from '../images/images'
import { readPlace } from '../location/readPlace'
import { findObject } from '../map/objects/findObjects'
import type { Context } from '../subject'
import { checkContents, findGuests, getMark, readTimes } from './changes'
import { accept, createMeetup, type Meetup } from './Meetup'
import { notifyInvited } from './notifyInvited'
import { putOnMap } from './putOnMap'

interface Input {
  avatarFile?: File | null
  name: string
  details: string
  address: string
  eventTime: string
  eventEndTime?: string | null
  userIds: readonly string[]
  createdByCommunityAmbassador: boolean
  allInvited: boolean
  quillmarLiveEventId: string
  discordChannelId?: string | null
  commentsPermissions?: string | null
}

/** A club in which the caller may create meetups. */
const getClubToMeet = (context: Context, id: string): Club =>
  getManagedClub(context, id, 'MANAGE_EVENTS', 'Only organizers make meetups of the group')

/** Creates a meetup. The host is coming, and so is everybody who is invited: here they accept at once. */
async function create(
  context: Context,
  input: Input,
  club: Club | null,
  details: Pick<Partial<Meetup>, 'place' | 'dropId' | 'game'>,
): Promise<{ event: Meetup }> {
  const me = requireUser(context)
  checkContents(input)
  const times = readTimes(input)
  const guestIds = findGuests(context, club, input.userIds)
  const event = createMeetup({
    ...details,
    ...times,
    id: randomUUID(),
    name: input.name,
    details: input.details,
    address: input.address,
    creatorId: me.id,
    createdAt: Date.now(),
    clubId: club?.id ?? null,
    isPrivate: club?.isPrivate ?? false,
    photoId: input.avatarFile ? await savePicture(context.data.images, input.avatarFile) : null,
    badgeGrants: input.createdByCommunityAmbassador ? getMark(context) : [],
    liveEventId: input.quillmarLiveEventId || null,
    discordChannelId: input.discordChannelId ?? null,
    answers: accept([me.id, ...guestIds]),
    allInvited: input.allInvited,
    commentsPermissions: input.commentsPermissions ?? 'ORGANIZERS_ONLY',
    seenBy: new Set([me.id]),
  })
  context.data.meetups.known.set(event.id, event)
  putOnMap(context.data, event)
  notifyInvited(context.data, event, me.id, club && input.allInvited ? club.memberIds : guestIds)
  if (club) {
    const created = { clubId: club.id, eventId: event.id }
    context.data.realtime.publish(topicOfClub(club), PushJsonAction.MODERATION_CLUB_EVENT_APPROVED, created)
  }
  return { event }
}

export const creationMutations: Fields['Mutation'] = {
  validateActivityReminder(_source, { input }, context) {
    requireUser(context)
    checkContents(input)
    return { canCreateEvent: true }
  },
  createActivityReminder(_source, { input }, context) {
    const club = getClubToMeet(context, input.clubId)
    return create(context, input, club, { place: readPlace(input.location), game: club.game })
  },
  createPoiMeetup(_source, { input }, context) {
    const object = findObject(context.data.mapObjects, input.dropId)
    if (!object) throw new Refusal('There is no such place')
    const club = input.clubId ? getClubToMeet(context, input.clubId) : null
    return create(context, input, club, { place: object.place, dropId: object.id, game: input.game })
  },
}
