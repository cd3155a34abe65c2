import type { Phone } from './Phone'
import type { PhoneNotification } from './PhoneEvents'

type Id = PhoneNotification['id']

/** Takes a notification from the phone's screen, if it is there. */
export const dismiss = ({ state, arrange }: Phone, id: Id): void =>
  arrange({ notifications: state.notifications.filter((notification) => notification.id !== id) })

/** Shows a notification above the others, in place of one with the same id. */
export function notify(phone: Phone, notification: PhoneNotification): void {
  dismiss(phone, notification.id)
  phone.arrange({ notifications: [notification, ...phone.state.notifications] })
}
