import { GraphQLErrorCode } from '@/core/graphql/GraphQLErrorCode'
import { type GraphQLError, getDisplayMessage } from '@/core/graphql/graphQLErrors'

/** Whether a group refuses somebody because they are banned. Not every such error has the code for it. */
export const isBan = (error: GraphQLError): boolean =>
  error.extensions?.code === GraphQLErrorCode.USER_BANNED_FROM_CLUB ||
  // Words that only contain it, such as "urban", mean something else.
  /\bban/i.test(getDisplayMessage(error))
