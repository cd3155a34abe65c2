import { uniqBy } from 'es-toolkit'
import { ConnectionHandler, commitLocalUpdate, type Environment, type RecordProxy } from 'relay-runtime'
import { logError } from '@/core/reporting/logError'
import { isAttending, RsvpStatus } from '../../model/RsvpStatus'

/**
 * Adds somebody to a list that may hold only the first people. `isNew` means that `totalCount` does not include them
 * yet.
 */
function addPerson(
  store: Parameters<typeof ConnectionHandler.createEdge>[0],
  people: RecordProxy,
  user: RecordProxy,
  isNew: boolean,
): void {
  const edge = ConnectionHandler.createEdge(store, people, user, 'UserEdge')
  const edges = [...(people.getLinkedRecords('edges') ?? []), edge]
  people.setLinkedRecords(
    uniqBy(edges, (edge) => edge.getLinkedRecord('node')?.getDataID()),
    'edges',
  )
  if (isNew) people.setValue(Number(people.getValue('totalCount') ?? 0) + 1, 'totalCount')
}

/** Shows a check-in by the host before new data has loaded. Safe to call when the store already has it. */
export function applyLocalMeetupCheckIn(
  environment: Environment,
  eventId: string,
  userId: string,
  passcode: string | undefined,
): void {
  commitLocalUpdate(environment, (store) => {
    try {
      const event = store.get(eventId)
      const user = store.get(userId)
      if (!event || !user) return
      const status = event.getValue('rsvpStatus') as string | null
      event.setValue(RsvpStatus.CHECKED_IN, 'rsvpStatus')
      if (passcode) event.setValue(passcode, 'passcode')
      const members = event.getLinkedRecord('members')
      if (members?.getLinkedRecords('edges')) addPerson(store, members, user, !isAttending(status))
      const arrived = event.getLinkedRecord('checkedInMembers')
      if (arrived) addPerson(store, arrived, user, status !== RsvpStatus.CHECKED_IN)
    } catch (error) {
      logError('commitLocalUpdate', 'applyLocalMeetupCheckIn', 'applyLocalMeetupCheckIn', error)
    }
  })
}
