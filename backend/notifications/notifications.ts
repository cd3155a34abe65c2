import { pickBy } from 'es-toolkit'
import type { Person } from '../accounts/people'
import { signedIn } from '../accounts/signedIn'
import { Refusal } from '../graphql/Refusal'
import type { Subject } from '../subject'

const USUAL_SETTINGS: Record<string, string> = {
  beaconSameLitScope: 'friends',
  beaconNearMeScope: 'anyone',
  outgoingFlareScope: 'friends',
}

const SCOPES = ['none', 'friends', 'anyone']

/** What people have changed, by their ids. */
type Notifications = Map<string, Record<string, string>>

/** What people want to hear of. */
export const notifications: Subject<Notifications> = {
  createData: () => new Map(),
  fields: {
    User: {
      notificationSettings: ({ id }: Person, _args, { data, caller }) =>
        caller?.id === id ? { ...USUAL_SETTINGS, ...data.notifications.get(id) } : null,
    },
    Mutation: {
      updateUserNotificationSettings(_source, { input }, context) {
        const me = signedIn(context)
        const changes = pickBy(input, (scope) => scope !== null) as Record<string, string>
        if (!Object.values(changes).every((scope) => SCOPES.includes(scope))) {
          throw new Refusal('There is no such circle of people')
        }
        const { notifications } = context.data
        notifications.set(me.id, { ...notifications.get(me.id), ...changes })
        return { user: me }
      },
    },
  },
}
