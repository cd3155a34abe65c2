import type { FailedOperation, GraphQLResponseBody } from './graphQLErrors'

interface Details extends FailedOperation {
  /** The status of the HTTP error, if there was one. */
  status?: number
  /** Already reported by `logError`. */
  isReported?: boolean
  /** If the backend was out of reach: how often the network had come back before the operation was sent. */
  networkRecoveries?: number
}

/** An operation that returned no data. */
export class GraphQLFailure extends Error implements Details {
  override readonly name = 'GraphQLFailure'
  readonly source?: GraphQLResponseBody
  readonly status?: number
  readonly data?: unknown
  readonly isReported?: boolean
  readonly networkRecoveries?: number

  constructor(operationName: string, details: Details, cause?: unknown) {
    super(`${operationName} brought no data`, { cause })
    Object.assign(this, details)
  }
}
