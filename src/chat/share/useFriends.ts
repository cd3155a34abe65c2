import { useEffect, useState } from 'react'
import { fetchQuery, graphql, useRelayEnvironment } from 'react-relay'
import type { useFriends_Query } from '@/__generated__/useFriends_Query.graphql'
import { logError } from '@/core/reporting/logError'
import type { Conversation } from './describeConversation'

/** The friends who use the app, each as the conversation that could begin with them; nobody until they are needed. */
export function useFriends(isNeeded: boolean): readonly Conversation[] {
  const environment = useRelayEnvironment()
  const [friends, setFriends] = useState<readonly Conversation[]>([])
  useEffect(() => {
    if (!isNeeded) return
    const running = fetchQuery<useFriends_Query>(
      environment,
      graphql`
        query useFriends_Query {
          me {
            friendsList {
              userId
              username
              displayname
              isQuillmar
              avatarUrl
            }
          }
        }
      `,
      {},
    ).subscribe({
      next: ({ me }) =>
        setFriends(
          (me?.friendsList ?? [])
            .filter(({ isQuillmar }) => isQuillmar)
            .map(({ userId, username, displayname, avatarUrl }) => ({
              id: userId,
              name: displayname,
              type: '',
              members: [{ username, displayName: displayname, avatarUrl }],
            })),
        ),
      error: (error: Error) => logError('fetchFriends', 'useFriends', 'DmRecipients', error),
    })
    return () => running.unsubscribe()
  }, [environment, isNeeded])
  return isNeeded ? friends : []
}
