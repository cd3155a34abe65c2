import { getFirstError } from './graphQLErrors'

/** Whether a request has failed because what it is about, such as a meetup, has been deleted. */
export const isNotFound = (failure: Error | undefined): boolean =>
  failure !== undefined && getFirstError(failure)?.message.includes('row not found') === true
