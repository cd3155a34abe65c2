import { BaseStorage } from '@/core/storage/BaseStorage'

/** When each meetup begins of which the phone reminds the person, by its id. */
export const MeetupReminderStore = new BaseStorage<Record<string, string>>('MeetupReminderStore')
