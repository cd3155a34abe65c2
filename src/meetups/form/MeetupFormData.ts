import type { MeetupFormState } from './MeetupFormState'

/** What the form hands over to whoever saves the meetup. */
export interface MeetupFormData extends Omit<MeetupFormState, 'date' | 'endDate' | 'quillmarLiveEvent'> {
  dateTime: string
  endDateTime?: string
  /** Empty for none. */
  quillmarLiveEventId: string
}

export const toMeetupFormData = ({
  name,
  date = '',
  endDate,
  quillmarLiveEvent,
  ...state
}: MeetupFormState): MeetupFormData => ({
  ...state,
  name: name.trim(),
  dateTime: date,
  endDateTime: endDate,
  quillmarLiveEventId: quillmarLiveEvent?.id ?? '',
})
