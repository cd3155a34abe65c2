import { pickBy } from 'es-toolkit'
import type { Person } from '../accounts/people'
import { signedIn } from '../accounts/signedIn'
import { ByPerson } from '../ByPerson'
import { Refusal } from '../graphql/Refusal'
import type { Subject } from '../subject'

const SCOPES = ['none', 'friends', 'anyone']

interface Notifications {
  hasUnreadNotifications: boolean
  notificationSettings: Record<string, string>
}

const createDefaults = (): Notifications => ({
  hasUnreadNotifications: false,
  notificationSettings: {
    beaconSameLitScope: 'friends',
    beaconNearMeScope: 'anyone',
    outgoingFlareScope: 'friends',
  },
})

/** For what people want to be notified, and whether they have unread notifications. */
export const notifications: Subject<ByPerson<Notifications>> = {
  createData: () => new ByPerson(createDefaults, { ada: { hasUnreadNotifications: true } }),
  fields: {
    User: {
      hasUnreadNotifications: ({ id }: Person, _args, { data }) =>
        data.notifications.get(id).hasUnreadNotifications,
      notificationSettings: ({ id }: Person, _args, { data, caller }) =>
        caller?.id === id ? data.notifications.get(id).notificationSettings : null,
    },
    Mutation: {
      updateUserNotificationSettings(_source, { input }, context) {
        const me = signedIn(context)
        const changes = pickBy(input, (scope) => scope !== null) as Record<string, string>
        if (!Object.values(changes).every((scope) => SCOPES.includes(scope))) {
          throw new Refusal('There is no such circle of people')
        }
        Object.assign(context.data.notifications.get(me.id).notificationSettings, changes)
        return { user: me }
      },
    },
  },
}
