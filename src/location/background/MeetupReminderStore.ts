import { BaseStorage } from '@/core/storage/BaseStorage'
import type { MeetupToRemindOf } from './BackgroundLocationContext'

/** What the phone's reminder of each meetup was made from, by the meetup's id. */
export const MeetupReminderStore = new BaseStorage<Record<string, Omit<MeetupToRemindOf, 'id'>>>(
  'MeetupReminderStore',
)
