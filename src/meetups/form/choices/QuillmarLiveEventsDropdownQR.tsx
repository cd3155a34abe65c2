import type { Location } from '@/core/geo/LatLng'
import type { MeetupFormLiveEvent } from '../MeetupFormState'

interface Props {
  /** Where the meetup is, as far as that is known. */
  currentMeetupLocation: Location | undefined
  /** The code of its club's game. */
  clubGame: string
  selectedQuillmarLiveEventId: string | undefined
  selectQuillmarLiveEvent: (liveEvent: MeetupFormLiveEvent | null) => void
}

/** Tags a meetup with what a game holds. */
export function QuillmarLiveEventsDropdownQR(_props: Props) {
  return null
}
