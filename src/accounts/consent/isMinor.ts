const MINIMUM_AGE = 13

/** Whether the 13th birthday is still to come, by the calendar where the person is. */
export const isMinor = (birthday: Date, now = new Date()): boolean =>
  new Date(birthday.getFullYear() + MINIMUM_AGE, birthday.getMonth(), birthday.getDate()) > now
