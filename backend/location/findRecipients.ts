import { getDistanceKm } from '../../src/core/geo/distance'
import type { Location } from '../../src/core/geo/LatLng'
import { parseLocationString } from '../../src/core/geo/locationText'
import type { Person } from '../accounts/people'
import type { BackendData } from '../subjects'
import { areBlocked } from '../users/blocks/areBlocked'
import { isFriend } from '../users/friends/isFriend'

/** People who are farther away hear only of what their friends do. */
const NEAR_KM = 10

interface Recipient {
  person: Person
  isNear: boolean
  isFriend: boolean
}

/** The people who may hear of what somebody does at a place. */
export const findRecipients = (data: BackendData, doerId: string, place: Location | undefined): Recipient[] =>
  data.accounts.people
    .filter(({ id }) => id !== doerId && !areBlocked(data, id, doerId))
    .map((person) => {
      const position = parseLocationString(data.location.get(person.id) ?? '')
      const isNear = place !== undefined && getDistanceKm(place, position) <= NEAR_KM
      return { person, isNear, isFriend: isFriend(data, doerId, person.id) }
    })
    .filter(({ isNear, isFriend }) => isNear || isFriend)
