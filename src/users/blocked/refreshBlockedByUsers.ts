import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { UserBlockedMessageHandler_Query } from '@/__generated__/UserBlockedMessageHandler_Query.graphql'
import { fetchData } from '@/core/graphql/fetchData'

/** Asks who has blocked the signed-in person, and whom they have blocked on another device. */
export const refreshBlockedByUsers = (environment: Environment) =>
  fetchData<UserBlockedMessageHandler_Query>(
    environment,
    graphql`
      query UserBlockedMessageHandler_Query {
        me {
          id
          blockedByUsers {
            id
          }
          ...BlockedUserList_me
        }
      }
    `,
    {},
  )
