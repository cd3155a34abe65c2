import { GraphQLErrorCode } from '@/core/graphql/GraphQLErrorCode'
import { getErrorCode } from '@/core/graphql/getErrorCode'
import type { GraphQLError } from '@/core/graphql/graphQLErrors'

const HAS_MESSAGE_FOR_PEOPLE: readonly unknown[] = [
  GraphQLErrorCode.FRIEND_INVITE_REFUSED_110,
  GraphQLErrorCode.FRIEND_INVITE_REFUSED_111,
]

/** Why a friend invitation can't be sent or accepted, if the backend gives a reason that people can read. */
export const getInviteRefusal = (error: unknown): string | undefined =>
  HAS_MESSAGE_FOR_PEOPLE.includes(getErrorCode(error)) ? (error as GraphQLError).message : undefined
