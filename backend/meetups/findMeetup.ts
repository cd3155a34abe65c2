import { round } from 'es-toolkit'
import { isLocationInBounds, type MapBounds } from '../../src/core/geo/bounds'
import { MAP_DEFAULT_CENTER } from '../../src/core/geo/mapDefaults'
import type { Person } from '../accounts/people'
import { findClub } from '../clubs/findClub'
import { Refusal } from '../graphql/Refusal'
import { photoOf } from '../images/images'
import { findMeetupOnMap } from '../map/objects/findObjects'
import type { PlannedMeetup } from '../map/objects/kinds/planMeetup'
import { pick } from '../map/town/random'
import type { Context } from '../subject'
import type { BackendData } from '../subjects'
import type { CheckInCode } from './checkIn'
import { createRemarks, MIDDLE } from './createMeetups'
import { accept, createMeetup, isOver, type Meetup } from './Meetup'

export interface Meetups {
  /** All that people have created or looked at, by id. */
  known: Map<string, Meetup>
  /** The codes with which guests are checked in, by id. */
  codes: Map<string, CheckInCode>
  haveGathered: boolean
}

const HOSTS =
  'bruno farid greta maya-berg hugo-costa kenji-tanaka niamh-quinn priya-patel chidi-okeke elif-kaya marek-dvorak'.split(
    ' ',
  )

/** Another random number from 0 to 1, so that neither the group nor the host follows from the time. */
const reshuffle = (share: number, factor: 101 | 1009 | 10_007) => (factor * share) % 1

/** Creates a meetup from its plan on the map, with a host and guests. */
function beginMeetup({ accounts, clubs }: BackendData, plan: PlannedMeetup, mapObjectId: string): Meetup {
  const {
    share,
    guests,
    getTimes,
    place,
    address,
    badgeGrants,
    dropId,
    liveEventId,
    id,
    name,
    details,
    game,
  } = plan
  const { start, end } = getTimes()
  const open = clubs.filter((club) => club.game === game && !club.isPrivate && !club.hasLegalHold)
  const host = pick(HOSTS, reshuffle(share, 1009))
  const first = Math.floor(share * (accounts.crowd.length - guests))
  const crowd = accounts.crowd.slice(first, first + guests).map((person) => person.id)
  return createMeetup({
    id,
    name,
    details,
    game,
    creatorId: host,
    clubId: share < 0.5 && open.length ? pick(open, reshuffle(share, 101)).id : null,
    startsAt: Date.parse(start),
    endsAt: Date.parse(end),
    place,
    address,
    photoId: photoOf(`${name} ${address}`, mapObjectId),
    badgeGrants,
    dropId,
    mapObjectId,
    liveEventId,
    answers: accept([...new Set([host, ...crowd])].slice(0, guests)),
    comments: createRemarks(id, crowd.slice(0, Math.floor(4 * reshuffle(share, 10_007))), first),
  })
}

/**
 * Moves the town's own meetups to where somebody first looks for activities, so that they are near the developer. The
 * other meetups on the map are everywhere anyway.
 */
export function gatherAround({ meetups }: BackendData, { sw, ne }: MapBounds): void {
  // The app looks everywhere, or around the default centre, if it doesn't know where the person is.
  const isLocated = sw.lat < ne.lat && !isLocationInBounds(MAP_DEFAULT_CENTER, { sw, ne })
  if (!isLocated || meetups.haveGathered) return
  meetups.haveGathered = true
  const north = round((sw.lat + ne.lat) / 2 - MIDDLE.lat, 3)
  const east = round((sw.lng + ne.lng) / 2 - MIDDLE.lng, 3)
  for (const { mapObjectId, place } of meetups.known.values()) {
    if (mapObjectId || !place) continue
    place.lat += north
    place.lng += east
  }
}

export function findMeetup(data: BackendData, id: string): Meetup | null {
  const known = data.meetups.known.get(id)
  const onMap = findMeetupOnMap(data.mapObjects, id)
  // When a meetup on the map is over, a new one takes its place.
  if (!onMap || (known && !isOver(known))) return known ?? null
  const meetup = beginMeetup(data, onMap.plan, onMap.objectId)
  data.meetups.known.set(id, meetup)
  return meetup
}

/**
 * Whether a person may know of a meetup. Only its group and the people who were invited know of a private one, and not
 * even its host once the group has banned them.
 */
export function canSeeMeetup(
  data: BackendData,
  { isPrivate, clubId, creatorId, answers }: Meetup,
  person: Person | null,
): boolean {
  if (!isPrivate || person?.isSuperAdmin) return true
  const club = findClub(data, clubId)
  const insiders = [creatorId, ...answers.keys(), ...(club?.memberIds ?? [])]
  return person !== null && insiders.includes(person.id) && !club?.bannedIds.includes(person.id)
}

/** Null if there is no such meetup, or if the caller may not know of it. */
export function findVisibleMeetup({ data, caller }: Pick<Context, 'data' | 'caller'>, id: string) {
  const meetup = findMeetup(data, id)
  return meetup && canSeeMeetup(data, meetup, caller) ? meetup : null
}

export function getMeetup(context: Context, id: string): Meetup {
  const meetup = findVisibleMeetup(context, id)
  if (!meetup) throw new Refusal('There is no such meetup')
  return meetup
}
