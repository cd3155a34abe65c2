import { BaseStorage } from '@/core/storage/BaseStorage'

/** When each coachmark was completed on this device, by name, in milliseconds since 1970. */
export const CoachmarkStore = new BaseStorage<Record<string, number>>('CoachmarkStore')
