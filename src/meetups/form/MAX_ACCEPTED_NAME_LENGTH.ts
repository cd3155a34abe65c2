/** The backend refuses a meetup with a longer name, though the form's field takes more. */
export const MAX_ACCEPTED_NAME_LENGTH = 60
