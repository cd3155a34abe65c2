import { getBackendNow } from '@/core/time/getBackendNow'

const MINIMUM_AGE = 13

/** Whether the 13th birthday is still to come, in the person's local calendar. */
export const isMinor = (birthday: Date, now = new Date(getBackendNow())): boolean =>
  new Date(birthday.getFullYear() + MINIMUM_AGE, birthday.getMonth(), birthday.getDate()) > now
