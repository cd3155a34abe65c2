import { GraphQLErrorCode } from '@/core/graphql/GraphQLErrorCode'
import { type GraphQLError, getDisplayMessage } from '@/core/graphql/graphQLErrors'

/** Whether a group refuses somebody because they are banned. An error without a code says so in its message alone. */
export function isBan(error: GraphQLError): boolean {
  const code = error.extensions?.code
  // Words that only contain it, such as "urban", mean something else.
  return code ? code === GraphQLErrorCode.USER_BANNED_FROM_CLUB : /\bban/i.test(getDisplayMessage(error))
}
