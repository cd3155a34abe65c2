import { isCancelled } from '../http/isCancelled'
import { logError } from '../reporting/logError'
import { GraphQLFailure } from './GraphQLFailure'
import { isNotFound } from './isNotFound'

/** A response with status 401 or 403 ends the session. It is no error of the page that has sent the query. */
const isRefusal = ({ status }: GraphQLFailure) => status === 401 || status === 403

export const logFailure = (name: string, failure: Error) => {
  if (isCancelled(failure) || isNotFound(failure)) return
  if (failure instanceof GraphQLFailure && (failure.isReported || isRefusal(failure))) return
  logError(name, 'send', 'QueryView', failure)
}
