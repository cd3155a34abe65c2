import type { FailedOperation, GraphQLResponseBody } from './graphQLErrors'

interface Details extends FailedOperation {
  /** The status of the HTTP error, if there was one. */
  status?: number
  /** Already reported by `logError`. */
  isReported?: boolean
}

/** An operation that brought no data. Without details there was no response at all. */
export class GraphQLFailure extends Error implements Details {
  override readonly name = 'GraphQLFailure'
  readonly source?: GraphQLResponseBody
  readonly status?: number
  readonly data?: unknown
  readonly isReported?: boolean

  constructor(operationName: string, details: Details, cause?: unknown) {
    super(`${operationName} brought no data`, { cause })
    Object.assign(this, details)
  }
}
