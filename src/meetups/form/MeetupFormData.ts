import type { MeetupFormState } from './MeetupFormState'

/** What the form passes on to the code that saves the meetup. */
export interface MeetupFormData
  extends Omit<MeetupFormState, 'date' | 'endDate' | 'quillmarLiveEvent' | 'users'> {
  dateTime: string
  endDateTime?: string
  userIds: string[]
  /** Empty for none. */
  quillmarLiveEventId: string
}

export const toMeetupFormData = ({
  name,
  date = '',
  endDate,
  quillmarLiveEvent,
  users,
  ...state
}: MeetupFormState): MeetupFormData => ({
  ...state,
  name: name.trim(),
  dateTime: date,
  endDateTime: endDate,
  userIds: users.map(({ id }) => id),
  quillmarLiveEventId: quillmarLiveEvent?.id ?? '',
})
