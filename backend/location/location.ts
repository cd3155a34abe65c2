import { signedIn } from '../accounts/signedIn'
import { Refusal } from '../graphql/Refusal'
import type { Subject } from '../subject'
import { isLocation } from './isLocation'
import { maySeeLocation } from './sharing/sharing'

/** The positions of people by their ids, and when each was reported. */
class Locations extends Map<string, string> {
  readonly toldAt = new Map<string, number>()
  /** The first position that an app has reported. */
  firstReported: string | undefined

  override set(personId: string, location: string) {
    this.toldAt.set(personId, Date.now())
    this.firstReported ??= location
    return super.set(personId, location)
  }
}

export const location: Subject<Locations> = {
  createData() {
    const madeUp = new Locations()
      .set('greta', '[-0.1219, 51.5023]')
      .set('yara', '[-0.1234, 51.5007]')
      .set('bruno', '[-0.1233, 51.4985]')
    return Object.assign(madeUp, { firstReported: undefined })
  },
  fields: {
    Mutation: {
      locationHeartbeat(_source, { input }, context) {
        const me = signedIn(context)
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
