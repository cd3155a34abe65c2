import { signedIn } from '../accounts/signedIn'
import { Refusal } from '../graphql/Refusal'
import type { Subject } from '../subject'

const isLocation = (text: string) => /^\[-?[\d.e-]+, -?[\d.e-]+\]$/.test(text)

/** Where people are, by their ids. */
export const location: Subject<Map<string, string>> = {
  createData: () => new Map(),
  fields: {
    Mutation: {
      locationHeartbeat(_source, { input }, context) {
        const me = signedIn(context)
        if (!isLocation(input.location)) throw new Refusal('A location is a longitude and a latitude')
        context.data.location.set(me.id, input.location)
        return { success: true, me }
      },
    },
    User: { location: ({ id }, _args, { data }) => data.location.get(id) ?? null },
  },
}
