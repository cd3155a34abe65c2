import { PushJsonAction } from '../../src/core/realtime/PushJsonAction'
import { addNotification } from '../notifications/addNotification'
import { topicOfPerson } from '../realtime/Gateway'
import type { BackendData } from '../subjects'
import type { Person } from './people'

/** Tells a person at once of a ban, a suspension or a warning that they did not have before. */
export function publishPunishment(data: BackendData, person: Person, former: Person): void {
  const { realtime } = data
  const { id, ban, suspension, punishmentStatus } = person
  const topicId = topicOfPerson(person)
  if (ban && ban !== former.ban) {
    realtime.publish(topicId, PushJsonAction.PERMANENT_BAN, { reasons: ban.reasons })
  }
  if (suspension && suspension !== former.suspension) {
    const expirationMs = new Date(suspension.until).getTime()
    const { reasons } = suspension
    if (expirationMs > Date.now()) {
      realtime.publish(topicId, PushJsonAction.SUSPEND, { expirationMs, reasons })
      addNotification(data, id, 'account_suspension', null, {
        latestExpirationTimestamp: expirationMs,
        reasons,
      })
    }
  }
  if (punishmentStatus?.hasActiveWarning && punishmentStatus !== former.punishmentStatus) {
    realtime.publish(topicId, PushJsonAction.WARN, {})
    addNotification(data, id, 'warning', null)
  }
}
