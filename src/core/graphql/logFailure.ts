import { logError } from '../reporting/logError'
import { GraphQLFailure } from './GraphQLFailure'
import { getFailureKind } from './getFailureKind'
import { isNotFound } from './isNotFound'

export const logFailure = (name: string, failure: Error) => {
  if (isNotFound(failure)) return
  // The end of a session is not an error of the page that sent the query.
  if (getFailureKind(failure) === 'sessionOver') return
  if (failure instanceof GraphQLFailure && failure.isReported) return
  logError(name, 'send', 'QueryView', failure)
}
