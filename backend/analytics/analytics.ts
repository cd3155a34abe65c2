import type { TrackClientActionInput } from '../__generated__/arguments'
import { Refusal } from '../graphql/Refusal'
import type { Context, Subject } from '../subject'

interface ClientAction {
  actionType: string
  payload: unknown
  /** The id of the person who was signed in. */
  personId: string | null
}

const readPayload = (json: string) => {
  try {
    return JSON.parse(json)
  } catch {
    throw new Refusal('The payload is not JSON')
  }
}

const track = (_source: unknown, { input }: { input: TrackClientActionInput }, { data, caller }: Context) => {
  data.analytics.push({
    actionType: input.actionType,
    payload: readPayload(input.jsonPayload),
    personId: caller?.id ?? null,
  })
  return { success: true }
}

/** What the clients have reported, oldest first. */
export const analytics: Subject<ClientAction[]> = {
  createData: () => [],
  fields: {
    Mutation: { trackClientAction: track, trackPublicClientAction: track },
  },
}
