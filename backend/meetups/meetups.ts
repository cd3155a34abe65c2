import { sumBy } from 'es-toolkit'
import { getBoundsAroundPoint } from '../../src/core/geo/bounds'
import { findUser } from '../accounts/accounts'
import type { Person } from '../accounts/people'
import { toUserConnection } from '../accounts/toUserConnection'
import type { Club } from '../clubs/Club'
import { canLookInto, findVisibleClub } from '../clubs/findClub'
import { Refusal } from '../graphql/Refusal'
import { toConnection } from '../graphql/toConnection'
import { pictureUrl } from '../images/images'
import { isPlace } from '../location/isPlace'
import { findMeetupsAt, findObject, findObjectsWithin } from '../map/objects/findObjects'
import type { Context, Subject } from '../subject'
import type { BackendData } from '../subjects'
import { attendanceMutations, canSeeGuests } from './attendance'
import { changeMutations } from './changes'
import { checkInFields, checkInMutations, getPasscode } from './checkIn'
import { createMeetups } from './createMeetups'
import { creationMutations } from './creation'
import { canSeeMeetup, findMeetup, findVisibleMeetup, type Meetups } from './findMeetup'
import { type Answer, hasStarted, isComing, isOver, type Meetup, topicOfMeetup } from './Meetup'
import { meetupFacts } from './meetupFacts'

const COMMUNITY_RADIUS_METERS = 5000
const MAX_COMMUNITY_MEETUPS = 30

const findPeople = ({ accounts }: BackendData, { answers }: Meetup, wanted: Answer[]): Person[] =>
  [...answers]
    .filter(([, answer]) => wanted.includes(answer))
    .flatMap(([personId]) => findUser(accounts, personId) ?? [])

/** The meetups at a map object: those that belong to the map, and those that people have created. */
const findMeetupsAtObject = ({ data, caller }: Context, id: string): Meetup[] => {
  const planned = findMeetupsAt(data.mapObjects, id).flatMap((plan) => findMeetup(data, plan.id) ?? [])
  const made = [...data.meetups.known.values()].filter(({ dropId }) => dropId === id)
  return [...new Set([...planned, ...made])].filter(
    (meetup) => !isOver(meetup) && canSeeMeetup(data, meetup, caller),
  )
}

/** The club's meetups; none if the caller may not know what the club plans. */
const findMeetupsOfClub = ({ data, caller }: Context, club: Club): Meetup[] =>
  canLookInto(club, caller)
    ? [...data.meetups.known.keys()]
        .flatMap((id) => findMeetup(data, id) ?? [])
        .filter((meetup) => meetup.clubId === club.id && canSeeMeetup(data, meetup, caller))
    : []

/** The meetups that the person is going to, the next one first. Only they themselves may know. */
const findMeetupsOfGuest = ({ data, caller }: Context, { id }: Person): Meetup[] | null =>
  caller?.id === id
    ? [...data.meetups.known.keys()]
        .flatMap((meetupId) => findMeetup(data, meetupId) ?? [])
        .filter((meetup) => isComing(meetup, id) && !isOver(meetup))
        .sort((a, b) => a.startsAt - b.startsAt)
    : null

const toFeed = (meetups: Meetup[], { first, after }: { first?: number | null; after?: string | null }) =>
  toConnection(
    meetups.map((meetup) => ({ ...meetup, __typename: 'Event' })),
    { first: first ?? meetups.length, after },
  )

/** The people with one of these answers. Everybody may know how many there are. */
function toGuestConnection(
  context: Context,
  meetup: Meetup,
  wanted: Answer[],
  page: Parameters<typeof toUserConnection>[1],
) {
  const guests = findPeople(context.data, meetup, wanted)
  return toUserConnection(canSeeGuests(context, meetup) ? guests : [], page, guests.length)
}

/** Meetups at real places. Apps that show one are told when it changes. */
export const meetups: Subject<Meetups> = {
  createData: () => ({
    known: new Map(createMeetups().map((meetup) => [meetup.id, meetup])),
    codes: new Map(),
    haveGathered: false,
  }),
  fields: {
    Query: {
      eventsForDropId: (_source, { dropId }, context) => findMeetupsAtObject(context, dropId),
      event(_source, { id }, context) {
        const meetup = findVisibleMeetup(context, id)
        // Clients recognise a deleted meetup by these words.
        if (!meetup) throw new Refusal('row not found')
        return meetup
      },
      upcomingCommunityEvents(_source, { input }, context) {
        const { location, liveEventId } = input
        if (!isPlace(location)) throw new Refusal('That is no place')
        const bounds = getBoundsAroundPoint(COMMUNITY_RADIUS_METERS, location)
        return findObjectsWithin(context.data.mapObjects, bounds, ['CA_EVENT'], false)
          .flatMap(({ event }) => findVisibleMeetup(context, (event as { id: string }).id) ?? [])
          .filter((meetup) => !isOver(meetup) && (!liveEventId || meetup.liveEventId === liveEventId))
          .slice(0, MAX_COMMUNITY_MEETUPS)
      },
    },
    Mutation: { ...attendanceMutations, ...checkInMutations, ...creationMutations, ...changeMutations },
    ...checkInFields,
    MapObject: {
      event: ({ event }: { event?: { id: string } }, _args, context) =>
        event && findVisibleMeetup(context, event.id),
    },
    Club: {
      activeFeed: (club: Club, page, context) =>
        toFeed(
          findMeetupsOfClub(context, club)
            .filter((meetup) => !isOver(meetup))
            .sort((a, b) => b.createdAt - a.createdAt),
          page,
        ),
      archivedFeed: (club: Club, page, context) =>
        toFeed(
          findMeetupsOfClub(context, club)
            .filter(isOver)
            .sort((a, b) => b.startsAt - a.startsAt),
          page,
        ),
    },
    MRLPowerspot: {
      upcomingEventCount: ({ dropId }: { dropId: string }, _args, context) =>
        findMeetupsAtObject(context, dropId).length,
      eventRsvpCount: ({ dropId }: { dropId: string }, _args, context) => ({
        goingCount: sumBy(
          findMeetupsAtObject(context, dropId),
          (meetup) => findPeople(context.data, meetup, GOING).length,
        ),
      }),
    },
    User: {
      futureAndOngoingRsvpedMeetups: (person: Person, _args, context) => findMeetupsOfGuest(context, person),
      futureRsvpedMeetups: (person: Person, _args, context) =>
        findMeetupsOfGuest(context, person)?.filter(
          (meetup) => !hasStarted(meetup) && meetup.answers.get(person.id) !== 'CHECKED_IN',
        ),
    },
    Event: {
      ...meetupFacts,
      coverPhotoUrl: ({ photoId }: Meetup, _args, context) => (photoId ? pictureUrl(context, photoId) : ''),
      club: ({ clubId }: Meetup, _args, context) => findVisibleClub(context, clubId),
      clubId: ({ clubId }: Meetup, _args, context) => findVisibleClub(context, clubId)?.id,
      creator: ({ creatorId }: Meetup, _args, { data }) => findUser(data.accounts, creatorId),
      createdAt: ({ createdAt }: Meetup) => new Date(createdAt).toISOString(),
      visibility: ({ isPrivate }: Meetup) => (isPrivate ? 'private' : 'public'),
      location: ({ place }: Meetup) => (place ? `[${place.lng}, ${place.lat}]` : ''),
      mapObjectId: ({ id, mapObjectId }: Meetup, _args, { data }) =>
        mapObjectId ?? data.mapObjects.placed.get(id)?.id,
      poiEventMapObject: ({ dropId }: Meetup, _args, { data }) =>
        dropId && findObject(data.mapObjects, dropId),
      createdByCommunityAmbassador: ({ badgeGrants }: Meetup) => badgeGrants.length > 0,
      rsvpStatus: ({ answers }: Meetup, _args, { caller }) => answers.get(caller?.id ?? ''),
      rsvpStatuses: (meetup: Meetup, _args, context) =>
        canSeeGuests(context, meetup)
          ? [...meetup.answers].map(([userId, rsvpStatus]) => ({ userId, rsvpStatus }))
          : [],
      members: (meetup: Meetup, page, context) => toGuestConnection(context, meetup, GOING, page),
      checkedInMembers: (meetup: Meetup, page, context) =>
        toGuestConnection(context, meetup, ['CHECKED_IN'], page),
      checkedInMembersCount: (meetup: Meetup, _args, { data }) =>
        findPeople(data, meetup, ['CHECKED_IN']).length,
      passcode: (meetup: Meetup, _args, { caller }) =>
        caller && meetup.isRewarded && meetup.answers.get(caller.id) === 'CHECKED_IN'
          ? getPasscode(meetup, caller.id)
          : null,
      quillmarLiveEvent: ({ liveEventId }: Meetup, _args, { data }) =>
        data.activity.liveEvents.find(({ id }) => id === liveEventId),
      quillmarLiveEventId: ({ liveEventId }: Meetup) => liveEventId ?? '',
      hostLocationSharingSession: ({ id }: Meetup, _args, { data }) =>
        data.locationSharing.findLast(
          ({ sharedWith }) => 'eventId' in sharedWith && sharedWith.eventId === id,
        ),
      seen: ({ seenBy }: Meetup, _args, { caller }) => seenBy.has(caller?.id ?? ''),
      topicId: topicOfMeetup,
    },
  },
}

const GOING: Answer[] = ['ACCEPTED', 'CHECKED_IN']
