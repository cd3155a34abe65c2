import { randomUUID } from 'node:crypto'
import { findUser } from '../../accounts/accounts'
import { signedIn } from '../../accounts/signedIn'
import { Refusal } from '../../graphql/Refusal'
import { publishChange } from '../../meetups/attendance'
import { findMeetup } from '../../meetups/findMeetup'
import { isComing } from '../../meetups/Meetup'
import type { Context, Subject } from '../../subject'

/** Somebody lets others see where they are, for an hour. */
export interface SharingSession {
  id: string
  userId: string
  /** The meetup whose guests can see the position. */
  eventId: string
  /** Milliseconds. */
  expiresAt: number
  isStopped: boolean
}

const LASTS_MS = 3_600_000

const isOver = ({ isStopped, expiresAt }: SharingSession): boolean => isStopped || expiresAt <= Date.now()

/** Only the person and those who come to the meetup, and only until the session ends. */
function maySee({ data, caller }: Context, session: SharingSession): boolean {
  if (!caller || isOver(session)) return false
  const meetup = findMeetup(data, session.eventId)
  return caller.id === session.userId || (meetup !== null && isComing(meetup, caller.id))
}

/** Whether the caller may know where somebody is. */
export const maySeeLocation = (context: Context, userId: string): boolean =>
  context.caller?.id === userId ||
  context.data.locationSharing.some((session) => session.userId === userId && maySee(context, session))

export function startSharing({ data }: Context, userId: string, eventId: string): SharingSession {
  const session = { id: randomUUID(), userId, eventId, expiresAt: Date.now() + LASTS_MS, isStopped: false }
  data.locationSharing.push(session)
  return session
}

function stopSharing(context: Context, sessionId: string) {
  const me = signedIn(context)
  const session = context.data.locationSharing.find(({ id }) => id === sessionId)
  if (session?.userId !== me.id) throw new Refusal('This is not your location')
  session.isStopped = true
  // The meetup may have been called off meanwhile.
  const event = findMeetup(context.data, session.eventId)
  if (event) publishChange(context.data, event)
  return { me, session, event }
}

/** Oldest first. */
export const locationSharing: Subject<SharingSession[]> = {
  createData: () => [],
  fields: {
    Query: {
      locationSharingSession: (_source, { id }, { data }) =>
        data.locationSharing.find((session) => session.id === id),
    },
    Mutation: {
      stopLocationSharingSession: (_source, { input }, context) => stopSharing(context, input.sessionId),
      stopDmLocationSharingSession: (_source, { input }, context) => stopSharing(context, input.sessionId),
    },
    LocationSharingSession: {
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
