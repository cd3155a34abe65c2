import { useEffect, useState } from 'react'
import { graphql } from 'react-relay'
import type { MessageReactorsConnectionLoaderQuery } from '@/__generated__/MessageReactorsConnectionLoaderQuery.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { PagedList } from '@/ui/lists/PagedList'
import { UserList } from '@/ui/people/UserList'
import { usePersonName } from '@/ui/people/usePersonName'
import { useBlockedUsers } from '@/users/blocked/BlockedUserContext'
import { useChat } from '../ChatContext'
import { BlockedUserListItem } from './BlockedUserListItem'

/** In pixels. */
const AVATAR_SIZE = 56

interface Props {
  channelId: string
  chatv2MessageId: string
  emojiName: string
  /** The emoji whose lists are up to date. This one is added to them. */
  loaded: Set<string>
}

/** The people who have reacted to a message with one emoji. Those whom the person has blocked come last. */
export function MessageReactorsConnectionLoader({ channelId, chatv2MessageId, emojiName, loaded }: Props) {
  const getName = usePersonName()
  const { hidesBlockers } = useChat()
  const { hasUserBlockedMe } = useBlockedUsers()
  const [isFresh] = useState(() => loaded.has(emojiName))
  useEffect(() => void loaded.add(emojiName), [loaded, emojiName])
  return (
    <QueryView<MessageReactorsConnectionLoaderQuery>
      query={graphql`
        query MessageReactorsConnectionLoaderQuery(
          $first: Int!
          $after: String
          $input: MessageReactorsInput!
        ) {
          messageReactors(first: $first, after: $after, input: $input)
            @connection(key: "MessageReactorsConnectionLoader_messageReactors", filters: ["input"]) {
            edges {
              node {
                ...personFields @relay(mask: false)
                isBlocked
              }
            }
          }
        }
      `}
      variables={{ first: 50, input: { channelId, chatv2MessageId, messageTimetoken: '', emojiName } }}
      fetchPolicy={isFresh ? 'store-or-network' : 'network-only'}
      force={!isFresh}
    >
      {({ messageReactors }) => (
        <PagedList connection={messageReactors}>
          {({ connectionItems, renderListViewport }) => {
            const people = connectionItems
              .filter(({ id }) => !hidesBlockers || !hasUserBlockedMe(id))
              .map((person) => ({ ...person, name: getName(person) }))
            return renderListViewport(
              <UserList
                users={people.toSorted((a, b) => Number(a.isBlocked) - Number(b.isBlocked))}
                avatarSize={AVATAR_SIZE}
                renderUserListItem={(user) => <BlockedUserListItem user={user} avatarSize={AVATAR_SIZE} />}
              />,
            )
          }}
        </PagedList>
      )}
    </QueryView>
  )
}
