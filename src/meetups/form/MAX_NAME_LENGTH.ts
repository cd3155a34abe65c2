/** The backend refuses a meetup with a longer name. */
export const MAX_NAME_LENGTH = 60
