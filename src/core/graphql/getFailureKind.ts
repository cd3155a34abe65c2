import { GraphQLFailure } from './GraphQLFailure'
import { DEFAULT_DISPLAY_ERROR, type GraphQLError, getFirstError } from './graphQLErrors'
import { isNotFound } from './isNotFound'

/**
 * - "outOfReach": there was no answer, or an error that is not about the request, such as that of an overloaded server.
 * The same request may well succeed later.
 * - "sessionOver": the backend no longer accepts the person's session.
 * - "refused": the backend gave a reason, and would give it again.
 */
export type FailureKind = 'outOfReach' | 'sessionOver' | 'refused'

const TOO_SLOW = 408
const TOO_MANY = 429

/**
 * Whether the backend refused on purpose. An internal failure also comes as an error, but does not say what clients
 * should make of it. Its code, if any, is 0 or an HTTP status.
 */
function isMeant(error: GraphQLError | undefined): boolean {
  const { display, code } = error?.extensions ?? {}
  if (display || typeof code !== 'number') return typeof display === 'boolean'
  return code > 0 && !(code >= 500 && code < 600)
}

/**
 * What kind of failure it was: of an operation, or of a mutation that rejects with the whole error. Use this to decide
 * whether to wait, keep something, try again or give up. Undefined if it is no failure of the backend.
 */
export function getFailureKind(failure: unknown): FailureKind | undefined {
  if (failure === DEFAULT_DISPLAY_ERROR) return 'outOfReach'
  if (!(failure instanceof GraphQLFailure))
    return Object(failure).extensions === undefined ? undefined : 'refused'
  const { status = 200 } = failure
  if (status === 401 || status === 403) return 'sessionOver'
  if (status >= 500 || status === TOO_SLOW || status === TOO_MANY) return 'outOfReach'
  const isRefused = status >= 400 || isMeant(getFirstError(failure)) || isNotFound(failure)
  return isRefused ? 'refused' : 'outOfReach'
}
