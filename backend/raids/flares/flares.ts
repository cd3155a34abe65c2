import { randomUUID } from 'node:crypto'
import { PushJsonAction } from '../../../src/core/realtime/PushJsonAction'
import type { Person } from '../../accounts/people'
import { requireUser } from '../../accounts/requireUser'
import { Refusal } from '../../graphql/Refusal'
import { pictureUrl } from '../../images/images'
import { findRecipients } from '../../location/findRecipients'
import { isPlace } from '../../location/isPlace'
import { findObject } from '../../map/objects/findObjects'
import { topicOfPerson } from '../../realtime/Gateway'
import type { Context, Subject } from '../../subject'
import type { BackendData } from '../../subjects'
import { isFriend } from '../../users/friends/isFriend'
import { ringForFlare } from './ringForFlare'

export interface Flare {
  id: string
  /** The map object of the gym. */
  dropId: string
  createdAt: string
  expiresAt: string
  user: Person
}

const MINUTE_MS = 60_000

interface GymRecord {
  location: { latitude: number; longitude: number }
  beacons: { id: string }[]
}

const findGym = ({ mapObjects }: BackendData, dropId: string) =>
  findObject(mapObjects, dropId)?.mrlGym as GymRecord | undefined

/** The people who may have the flare on their map, including its owner, who may have other devices. */
const getRecipients = (data: BackendData, { user, dropId }: Flare): Person[] => [
  user,
  ...findRecipients(data, user.id, findGym(data, dropId)?.location).map(({ person }) => person),
]

/** Puts out the person's flare. Returns its id, or null if none was burning. */
export function putOutFlare(data: BackendData, person: Person): string | null {
  const flare = data.flares.get(person.id)
  if (!flare) return null
  const { id: beaconId, dropId } = flare
  data.flares.delete(person.id)
  const gym = findGym(data, dropId)
  if (gym) gym.beacons = gym.beacons.filter(({ id }) => id !== beaconId)
  for (const recipient of getRecipients(data, flare)) {
    const update = { updateType: 'deleted' as const, dropId, beaconId, beaconData: undefined }
    data.realtime.publish(topicOfPerson(recipient), PushJsonAction.MRL_BEACON_UPDATE, update)
  }
  return beaconId
}

/** Lights the person's flare at a gym, and puts it out wherever it was before. */
export function lightFlare(context: Context, user: Person, dropId: string): Flare {
  const { data } = context
  const gym = findGym(data, dropId)
  if (!gym) throw new Refusal('There is no such gym')
  const isNew = data.flares.get(user.id)?.dropId !== dropId
  putOutFlare(data, user)
  const lastsMs = data.settings.client.mapPageClientSettings.beaconDurationMins * MINUTE_MS
  const [createdAt, expiresAt] = [0, lastsMs].map((ms) => new Date(Date.now() + ms).toISOString())
  const flare = { id: randomUUID(), dropId, createdAt: createdAt!, expiresAt: expiresAt!, user }
  data.flares.set(user.id, flare)
  gym.beacons = [...gym.beacons, flare]

  const avatarUrl = pictureUrl(context, user.portrait)
  for (const recipient of getRecipients(data, flare)) {
    const isMyFriend = isFriend(data, recipient.id, user.id)
    data.realtime.publish(topicOfPerson(recipient), PushJsonAction.MRL_BEACON_UPDATE, {
      updateType: 'created',
      dropId,
      beaconId: flare.id,
      beaconData: {
        createdAt: flare.createdAt,
        expiresAt: flare.expiresAt,
        userId: user.id,
        beaconCreator: { isMyFriend, avatarUrl },
      },
    })
  }
  if (isNew) ringForFlare(data, flare, gym.location)
  const timer = setTimeout(() => {
    if (data.flares.get(user.id) === flare) putOutFlare(data, user)
  }, lastsMs)
  timer.unref?.()
  return flare
}

/** The flares that people have lit themselves, by the people's ids. Made-up ones belong to the gyms. */
export const flares: Subject<Map<string, Flare>> = {
  createData: () => new Map(),
  fields: {
    Mutation: {
      createMRLBeacon(_source, { input }, context) {
        const me = requireUser(context)
        if (!isPlace(input.location)) throw new Refusal('There is no such place')
        return lightFlare(context, me, input.dropId)
      },
      deleteMRLBeacon(_source, _args, context) {
        const me = requireUser(context)
        return { success: true, deletedBeaconId: putOutFlare(context.data, me), me }
      },
    },
    User: {
      mrlBeacon: ({ id }: Person, _args, { data }) => data.flares.get(id) ?? null,
    },
  },
}
