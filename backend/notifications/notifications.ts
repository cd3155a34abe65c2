import { PushJsonAction } from '../../src/core/realtime/PushJsonAction'
import { findUser } from '../accounts/accounts'
import type { Person } from '../accounts/people'
import { requireUser } from '../accounts/requireUser'
import { ByPerson } from '../ByPerson'
import { Refusal } from '../graphql/Refusal'
import { toConnection } from '../graphql/toConnection'
import { topicOfPerson } from '../realtime/Gateway'
import type { Subject } from '../subject'
import type { Notification } from './addNotification'
import {
  changeNotificationSettings,
  createNotificationSettings,
  type NotificationSettings,
} from './NotificationSettings'

interface Notifications {
  hasUnreadNotifications: boolean
  /** Newest first. */
  received: Notification[]
  notificationSettings: NotificationSettings
}

const createDefaults = (): Notifications => ({
  hasUnreadNotifications: false,
  received: [],
  notificationSettings: createNotificationSettings(),
})

/** What people want to be notified of, and whether they have unread notifications. */
export const notifications: Subject<ByPerson<Notifications>> = {
  createData: () => new ByPerson(createDefaults),
  fields: {
    User: {
      hasUnreadNotifications: ({ id }: Person, _args, { data }) =>
        data.notifications.get(id).hasUnreadNotifications,
      receivedNotifications: (person: Person, page, { data, caller }) =>
        toConnection(person === caller ? data.notifications.get(person.id).received : [], page),
      notificationSettings: ({ id }: Person, _args, { data, caller }) =>
        caller?.id === id ? data.notifications.get(id).notificationSettings : null,
    },
    Notification: {
      sender: ({ senderId }: Notification, _args, { data }) => findUser(data.accounts, senderId),
      sentAt: ({ sentAt }: Notification) => new Date(sentAt).toISOString(),
    },
    Mutation: {
      readUserNotifications(_source, { input: { userId } }, context) {
        const me = requireUser(context)
        if (userId !== me.id) throw new Refusal('These are somebody else’s notifications')
        const mine = context.data.notifications.get(me.id)
        const hadUnread = mine.hasUnreadNotifications
        mine.hasUnreadNotifications = false
        if (hadUnread) context.data.realtime.publish(topicOfPerson(me), PushJsonAction.NOTIFICATIONS_READ, {})
        return { success: true, me }
      },
      updateUserNotificationSettings(_source, { input }, context) {
        const me = requireUser(context)
        changeNotificationSettings(context.data.notifications.get(me.id).notificationSettings, input)
        return { user: me }
      },
    },
  },
}
