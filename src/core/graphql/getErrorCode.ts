import type { GraphQLError } from './graphQLErrors'

/** Why the backend has refused, as one of `GraphQLErrorCode`. For a mutation that rejects with the whole error. */
export const getErrorCode = (error: unknown): number | undefined =>
  (error as Partial<GraphQLError> | undefined)?.extensions?.code ?? undefined
