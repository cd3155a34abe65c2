import { useEffect, useState } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { useFriends_Query } from '@/__generated__/useFriends_Query.graphql'
import { fetchData } from '@/core/graphql/fetchData'
import { logError } from '@/core/reporting/logError'
import type { Friend } from '@/users/friends/useFriendsList'

/** Friends who use the app. Undefined while they load. */
export function useFriends(isNeeded: boolean): readonly Friend[] | undefined {
  const environment = useRelayEnvironment()
  const [friends, setFriends] = useState<readonly Friend[]>()
  useEffect(() => {
    if (!isNeeded) return
    fetchData<useFriends_Query>(
      environment,
      graphql`
        query useFriends_Query {
          me {
            ...useFriendsList_me @relay(mask: false)
          }
        }
      `,
      {},
    ).then(
      ({ me }) => setFriends((me?.friendsList ?? []).filter(({ isQuillmar }) => isQuillmar)),
      (error) => {
        logError('fetchFriends', 'useFriends', 'DmRecipients', error)
        setFriends((known) => known ?? [])
      },
    )
  }, [environment, isNeeded])
  return isNeeded ? friends : undefined
}
