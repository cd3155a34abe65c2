import { requireUser } from '../accounts/requireUser'
import { Refusal } from '../graphql/Refusal'
import type { Subject } from '../subject'
import { isLocation } from './isLocation'
import { maySeeLocation } from './sharing/sharing'

type Place = readonly [longitude: number, latitude: number]

const STROLL_MS = 10 * 60_000

/** Goes to a place and back again, all day long. The returned function gives the position at that moment. */
const stroll = (from: Place, to: Place) => () => {
  const share = Math.abs(((Date.now() / STROLL_MS) % 2) - 1)
  return `[${from.map((degrees, axis) => degrees + share * (to[axis]! - degrees)).join(', ')}]`
}

/** The positions of people by their ids, and when each was reported. */
class Locations extends Map<string, string> {
  /** How long a live location is shared. */
  sharedForMs = 3_600_000
  /** Made-up people who are on their way, until an app says where they are. */
  readonly strolls = new Map<string, () => string>()
  readonly toldAt = new Map<string, number>()

  override get(personId: string): string | undefined {
    return this.strolls.get(personId)?.() ?? super.get(personId)
  }

  override set(personId: string, location: string) {
    this.strolls.delete(personId)
    this.toldAt.set(personId, Date.now())
    return super.set(personId, location)
  }
}

export const location: Subject<Locations> = {
  createData() {
    const madeUp = new Locations().set('yara', '[-0.1234, 51.5007]').set('bruno', '[-0.1233, 51.4985]')
    madeUp.strolls.set('greta', stroll([-0.1219, 51.5023], [-0.1176, 51.5052]))
    return madeUp
  },
  fields: {
    Mutation: {
      locationHeartbeat(_source, { input }, context) {
        const me = requireUser(context)
        if (!isLocation(input.location)) throw new Refusal('A location is a longitude and a latitude')
        context.data.location.set(me.id, input.location)
        return { success: true, me }
      },
    },
    User: {
      location: ({ id }, _args, context) =>
        maySeeLocation(context, id) ? (context.data.location.get(id) ?? null) : null,
    },
  },
}
