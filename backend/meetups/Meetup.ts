import type { LatLng } from '../../src/core/geo/LatLng'
import type { Comment } from './comments/Comment'

export type Answer = 'ACCEPTED' | 'DECLINED' | 'CHECKED_IN'

/** A meeting of people at a place. Times are in milliseconds. */
export interface Meetup {
  id: string
  name: string
  details: string
  game: string
  clubId: string | null
  /** The host. */
  creatorId: string
  createdAt: number
  startsAt: number
  endsAt: number | null
  place: LatLng | null
  /** What the host calls the place. */
  address: string
  /** Its path below "/images/". */
  photoId: string | null
  isPrivate: boolean
  badgeGrants: string[]
  /** The map object at which it is held. */
  dropId: string | null
  mapObjectId: string | null
  liveEventId: string | null
  /** By people's ids, in the order in which they answered. */
  answers: Map<string, Answer>
  allInvited: boolean
  discordInterested: number
  discordChannelId: string | null
  /** Whether people who check in get a reward in the game. */
  isRewarded: boolean
  commentsPermissions: string
  /** Oldest first. */
  comments: Comment[]
  /** Whether people want to be notified of new comments here, whatever their settings say. */
  commentChoices: Map<string, boolean>
  /** The start time that its guests have been reminded of. */
  remindedOf: number | null
  seenBy: Set<string>
}

const MINUTE_MS = 60_000

export const createMeetup = (details: Partial<Meetup> & Pick<Meetup, 'id' | 'name'>): Meetup => ({
  details: '',
  game: 'MRL',
  clubId: null,
  creatorId: 'bruno',
  createdAt: Date.now() - 26 * 60 * MINUTE_MS,
  startsAt: Date.now() + 60 * MINUTE_MS,
  endsAt: Date.now() + 150 * MINUTE_MS,
  place: null,
  address: '',
  photoId: null,
  isPrivate: false,
  badgeGrants: [],
  dropId: null,
  mapObjectId: null,
  liveEventId: null,
  answers: new Map(),
  allInvited: false,
  discordInterested: 0,
  discordChannelId: null,
  isRewarded: false,
  commentsPermissions: 'ALL_INVITED',
  comments: [],
  commentChoices: new Map(),
  remindedOf: null,
  seenBy: new Set(),
  ...details,
})

/** Creates the answers of people who are all coming. */
export const accept = (personIds: readonly string[]): Meetup['answers'] =>
  new Map(personIds.map((id) => [id, 'ACCEPTED']))

export const hasStarted = ({ startsAt }: Meetup): boolean => Date.now() >= startsAt

export const isOver = ({ startsAt, endsAt }: Meetup): boolean => Date.now() >= (endsAt ?? startsAt)

/**
 * Check-in opens 15 minutes before the start and ends with the meetup, or one hour after the start if it has no end.
 */
export const isOpenForCheckIn = ({ startsAt, endsAt }: Meetup): boolean =>
  Date.now() > startsAt - 15 * MINUTE_MS && Date.now() < (endsAt ?? startsAt + 60 * MINUTE_MS)

export const isComing = ({ answers }: Meetup, personId: string): boolean =>
  ['ACCEPTED', 'CHECKED_IN'].includes(answers.get(personId) ?? '')

export const topicOfMeetup = ({ id }: Meetup): string => `meetup-${id}`
