import { uniqBy } from 'es-toolkit'
import type { RecordProxy, RecordSourceSelectorProxy } from 'relay-runtime'

const LIST = 'futureAndOngoingRsvpedMeetups'

/** Changes the list of the person's own meetups in the Relay store, if it has been loaded. */
function changeMyMeetups(
  store: RecordSourceSelectorProxy,
  change: (meetups: RecordProxy[]) => (RecordProxy | null | undefined)[],
): void {
  const me = store.getRoot().getLinkedRecord('me')
  const meetups = me?.getLinkedRecords(LIST)
  if (!meetups) return
  const changed = change(meetups).filter((meetup) => meetup !== null && meetup !== undefined)
  me!.setLinkedRecords(
    uniqBy(changed, (meetup) => meetup.getDataID()),
    LIST,
  )
}

/** People may change their mind while the answer that they gave on another page is still on its way. */
export const getAnswerTurn = (eventId: string): string => `answer to ${eventId}`

/** Adds a meetup that the person has joined. */
export const joinEventMutationUpdater = (store: RecordSourceSelectorProxy, eventId: string): void =>
  changeMyMeetups(store, (meetups) => [...meetups, store.get(eventId)])

export const leaveEventMutationUpdater = (store: RecordSourceSelectorProxy, eventId: string): void =>
  changeMyMeetups(store, (meetups) => meetups.filter((meetup) => meetup.getDataID() !== eventId))
