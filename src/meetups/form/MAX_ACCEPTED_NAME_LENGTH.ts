/** The longest name of a meetup that the backend takes in fact. */
export const MAX_ACCEPTED_NAME_LENGTH = 60
