import { randomUUID } from 'node:crypto'
import { getDistanceMeters } from '../../src/core/geo/distance'
import { GraphQLErrorCode } from '../../src/core/graphql/GraphQLErrorCode'
import { PushJsonAction } from '../../src/core/realtime/PushJsonAction'
import type { Person } from '../accounts/people'
import { requireUser } from '../accounts/requireUser'
import { Refusal } from '../graphql/Refusal'
import type { Fields } from '../graphql/resolveFields'
import type { BackendData } from '../subjects'
import { checkIsOpenTo, publishChange } from './attendance'
import { getMeetup } from './findMeetup'
import { isOpenForCheckIn, type Meetup, topicOfMeetup } from './Meetup'

/** A code that a guest shows to the host, who scans it. */
export interface CheckInCode {
  id: string
  personId: string
  eventId: string
  expiresAt: number
}

const CODE_LASTS_MS = 5 * 60_000
const USUAL_RADIUS_METERS = 1000
const LOCATION_COUNTS_MS = 60_000

/** The code with which a person gets a reward in the game. It is always the same one. */
export const getPasscode = ({ id }: Meetup, personId: string): string =>
  `${id.slice(0, 4)}-${personId.slice(0, 4)}-${(id.length * 7919 + personId.length * 104729) % 10_000}`.toUpperCase()

function checkIn(data: BackendData, meetup: Meetup, person: Person): void {
  const { gameProfiles } = data.gameProfiles.get(person.id)
  if (meetup.isRewarded && !gameProfiles.some(({ game }) => game === meetup.game)) {
    throw new Refusal('The person has no player in the game', { code: GraphQLErrorCode.MISSING_GAME_ACCOUNT })
  }
  meetup.answers.set(person.id, 'CHECKED_IN')
  publishChange(data, meetup)
}

/** Without a recent position, the person counts as being there, since the app only reports it now and then. */
function isFarAway(
  { location, activity }: BackendData,
  { place, liveEventId }: Meetup,
  { id }: Person,
): boolean {
  const text = location.get(id)
  if (!text || !place || Date.now() - location.toldAt.get(id)! > LOCATION_COUNTS_MS) return false
  const [longitude, latitude] = JSON.parse(text) as [number, number]
  const liveEvent = activity.liveEvents.find((event) => event.id === liveEventId)
  const distance = getDistanceMeters({ latitude, longitude }, { latitude: place.lat, longitude: place.lng })
  // The app rounds distances to ten metres, so this allows 5 m more.
  return distance > (liveEvent?.checkInRadiusMeters || USUAL_RADIUS_METERS) + 5
}

const refuseCode = (message: string, code: number) => {
  throw new Refusal(message, { code })
}

export const checkInMutations: Fields['Mutation'] = {
  checkInEvent(_source, { input }, context) {
    const me = requireUser(context)
    const event = getMeetup(context, input.eventId)
    if (!isOpenForCheckIn(event)) throw new Refusal('It is not the time to check in')
    checkIsOpenTo(context, event, me)
    if (isFarAway(context.data, event, me)) throw new Refusal('The meetup is far away')
    checkIn(context.data, event, me)
    return { event }
  },
  generateMeetupCheckInQRCode(_source, { input }, context) {
    const me = requireUser(context)
    const event = getMeetup(context, input.eventId)
    if (!isOpenForCheckIn(event)) throw new Refusal('It is not the time to check in')
    const code = {
      id: randomUUID(),
      personId: me.id,
      eventId: event.id,
      expiresAt: Date.now() + CODE_LASTS_MS,
    }
    context.data.meetups.codes.set(code.id, code)
    return { qrCode: code }
  },
  checkInUserByQRCode(_source, { input }, context) {
    const me = requireUser(context)
    const { data } = context
    const event = getMeetup(context, input.eventId)
    if (event.creatorId !== me.id || event.answers.get(me.id) !== 'CHECKED_IN') {
      refuseCode('Only a host who is there can scan', GraphQLErrorCode.QR_CHECK_IN_FAILED)
    }
    const code = data.meetups.codes.get(input.qrCodeId)
    const guest = data.accounts.people.find(({ id }) => id === code?.personId)
    if (!code || !guest) return refuseCode('This is no code', GraphQLErrorCode.QR_CHECK_IN_CODE_ERROR_1402)
    if (code.expiresAt <= Date.now())
      refuseCode('The code is too old', GraphQLErrorCode.QR_CHECK_IN_CODE_ERROR_1403)
    if (code.eventId !== event.id)
      refuseCode('The code is for another meetup', GraphQLErrorCode.QR_CHECK_IN_CODE_ERROR_1404)
    checkIn(data, event, guest)
    const passcode = event.isRewarded ? getPasscode(event, guest.id) : ''
    const arrival = { eventId: event.id, userId: guest.id, passcode }
    data.realtime.publish(topicOfMeetup(event), PushJsonAction.MEETUP_CHECK_IN, arrival)
    return { success: true, event }
  },
}

export const checkInFields: Pick<Fields, 'QRCode'> = {
  QRCode: {
    expirationTime: ({ expiresAt }: CheckInCode) => new Date(expiresAt).toISOString(),
    payload: ({ eventId }: CheckInCode) => ({ __typename: 'MeetupCheckInQRCodePayload', eventId }),
  },
}
