import { isCancelled } from '../http/isCancelled'
import { logError } from '../reporting/logError'
import { GraphQLFailure } from './GraphQLFailure'

/** A refusal ends the session, which is no fault of the page whose query it was. */
const isRefusal = ({ status }: GraphQLFailure) => status === 401 || status === 403

export const logFailure = (name: string, failure: Error) => {
  if (isCancelled(failure)) return
  if (failure instanceof GraphQLFailure && (failure.isReported || isRefusal(failure))) return
  logError(name, 'send', 'QueryView', failure)
}
