import { GraphQLErrorCode } from '@/core/graphql/GraphQLErrorCode'
import type { GraphQLError } from '@/core/graphql/graphQLErrors'

const NAME_REFUSALS: readonly unknown[] = [
  GraphQLErrorCode.INVALID_GROUP_NAME,
  GraphQLErrorCode.INAPPROPRIATE_CONTENT,
  GraphQLErrorCode.INAPPROPRIATE_CONTENT_NAME,
]

/** Whether the backend has refused a change of a channel because of its name. */
export const isNameRefused = ({ extensions }: GraphQLError): boolean =>
  NAME_REFUSALS.includes(extensions?.code)
