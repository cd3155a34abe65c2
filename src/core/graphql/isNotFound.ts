import { getFirstError } from './graphQLErrors'

/** Whether a request failed because its subject, such as a meetup, has been deleted. */
export const isNotFound = (failure: unknown): boolean =>
  getFirstError(failure)?.message.includes('row not found') === true
