import { BaseStorage } from '@/core/storage/BaseStorage'

/** What the phone's reminder of each meetup was made from, by the meetup's id. */
export const MeetupReminderStore = new BaseStorage<Record<string, string>>('MeetupReminderStore')
