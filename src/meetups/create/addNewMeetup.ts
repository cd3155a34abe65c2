import type { RecordSourceSelectorProxy } from 'relay-runtime'
import { joinEventMutationUpdater } from '../attendance/myMeetups'

/** Its host goes to it. Only the backend knows where else it shows: whoever lists what is around asks again. */
export function addNewMeetup(store: RecordSourceSelectorProxy, eventId: string): void {
  joinEventMutationUpdater(store, eventId)
  store.invalidateStore()
}
