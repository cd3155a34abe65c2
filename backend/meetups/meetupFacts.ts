import { toPlaceRecord } from '../map/town/toPlaceRecord'
import type { Meetup } from './Meetup'

const toIso = (time: number) => new Date(time).toISOString()

/** Resolvers of what a meetup tells everybody who may know of it: when and where it is, and what they get for coming. */
export const meetupFacts = {
  eventTime: ({ startsAt }: Meetup) => toIso(startsAt),
  eventEndTime: ({ endsAt }: Meetup) => endsAt && toIso(endsAt),
  place: ({ place, address }: Meetup) =>
    place && { ...toPlaceRecord(place), name: address, formattedAddress: address },
  mapObjectLocation: ({ place }: Meetup) => place && { latitude: place.lat, longitude: place.lng },
  isPasscodeRewardEligible: ({ isRewarded }: Meetup) => isRewarded,
}
