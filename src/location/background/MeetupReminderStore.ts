import { BaseStorage } from '@/core/storage/BaseStorage'

/** When each meetup begins that the phone reminds the person of, by the meetup's id. */
export const MeetupReminderStore = new BaseStorage<Record<string, string>>('MeetupReminderStore')
