import type { GraphQLError } from './graphQLErrors'

/** Why the backend refused, as one of `GraphQLErrorCode`. For mutations that reject with the whole error. */
export const getErrorCode = (error: unknown): number | undefined =>
  (error as Partial<GraphQLError> | undefined)?.extensions?.code ?? undefined
