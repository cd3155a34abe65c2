import type { RecordSourceSelectorProxy } from 'relay-runtime'
import { joinEventMutationUpdater } from '../attendance/myMeetups'

/** Adds it to the host's own list. Only the backend knows which other lists it belongs in, so those load again. */
export function addNewMeetup(store: RecordSourceSelectorProxy, eventId: string): void {
  joinEventMutationUpdater(store, eventId)
  store.invalidateStore()
}
