import { getDistanceKm } from '../../../src/core/geo/distance'
import { parseLocationString } from '../../../src/core/geo/locationText'
import type { Person } from '../../accounts/people'
import { findObject } from '../../map/objects/findObjects'
import type { BackendData } from '../../subjects'
import { areBlocked } from '../../users/friends/invitations'
import type { Flare } from './flares'

/** Whoever is not as near hears only of their friends' flares. */
const NEAR_KM = 10

interface GymRecord {
  location: { latitude: number; longitude: number }
  beacons: { id: string }[]
}

export const findGym = ({ mapObjects }: BackendData, dropId: string) =>
  findObject(mapObjects, dropId)?.mrlGym as GymRecord | undefined

interface Listener {
  person: Person
  isNear: boolean
  isFriend: boolean
}

/** Those on whose map the flare may be, its owner's other devices not included. */
export function findListeners(data: BackendData, { user, dropId }: Flare): Listener[] {
  const gym = findGym(data, dropId)
  return data.accounts.people
    .filter(({ id }) => id !== user.id && !areBlocked(data, id, user.id))
    .map((person) => {
      const place = parseLocationString(data.location.get(person.id) ?? '')
      const isNear = gym !== undefined && getDistanceKm(gym.location, place) <= NEAR_KM
      return { person, isNear, isFriend: data.friends.byPerson.get(user.id).friendIds.includes(person.id) }
    })
    .filter(({ isNear, isFriend }) => isNear || isFriend)
}
