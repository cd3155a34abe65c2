import { PushJsonAction } from '../../src/core/realtime/PushJsonAction'
import { topicOfPerson } from '../realtime/Gateway'
import type { BackendData } from '../subjects'
import type { Person } from './people'

/** Tells a person at once of a ban, a suspension or a warning that they did not have before. */
export function publishPunishment({ realtime }: BackendData, person: Person, former: Person): void {
  const { ban, suspension, punishmentStatus } = person
  const topicId = topicOfPerson(person)
  if (ban && ban !== former.ban) {
    realtime.publish(topicId, PushJsonAction.PERMANENT_BAN, { reasons: ban.reasons })
  }
  if (suspension && suspension !== former.suspension) {
    const expirationMs = new Date(suspension.until).getTime()
    if (expirationMs > Date.now())
      realtime.publish(topicId, PushJsonAction.SUSPEND, { expirationMs, reasons: suspension.reasons })
  }
  if (punishmentStatus?.hasActiveWarning && punishmentStatus !== former.punishmentStatus) {
    realtime.publish(topicId, PushJsonAction.WARN, {})
  }
}
