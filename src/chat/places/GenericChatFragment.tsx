import type { ReactNode } from 'react'
import { graphql } from 'react-relay'
import type { GenericChatFragment_ephemeralChat$key } from '@/__generated__/GenericChatFragment_ephemeralChat.graphql'
import type { GenericChatFragment_me$key } from '@/__generated__/GenericChatFragment_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { formatNameList } from '../list/describeConversation'
import { EphemeralChatMemberUpdateListener } from './EphemeralChatMemberUpdateListener'
import { EphemeralChatPinger } from './EphemeralChatPinger'
import { usePoiChat } from './PoiChatContext'

interface Props {
  me: GenericChatFragment_me$key
  ephemeralChat: GenericChatFragment_ephemeralChat$key
  /** Empty for places without a name. */
  placeName: string
  /** When the raid of the place begins or has begun: what was said before does not matter then. */
  raidStartTime?: string
  /** Who has a flare there. They are marked. */
  userIdsWithBeacons?: readonly string[]
  /** Leaves blocked people out of the title. */
  hidesBlockedMembers?: boolean
  /** Told with whatever the person does here. */
  tracked?: object
  /** Stands above the composer. */
  children?: ReactNode
}

/** The chat of a place. */
export function GenericChatFragment({ placeName, children, ...props }: Props) {
  const { hidePoiChat } = usePoiChat()!
  const me = useFragmentData(
    graphql`
      fragment GenericChatFragment_me on User {
        id
        ...EphemeralChatPinger_me
        ...QuillmarChat_me
      }
    `,
    props.me,
  )
  const chat = useFragmentData(
    graphql`
      fragment GenericChatFragment_ephemeralChat on EphemeralChat {
        id
        entityId
        topicId
        lastClearTime
        members {
          id
          username
          displayName
          avatarUrl
          isMyFriend
        }
        channel {
          id
          ...QuillmarChat_quillmarChannel
        }
        ...EphemeralChatPinger_ephemeralChat
      }
    `,
    props.ephemeralChat,
  )
  return (
    <>
      <EphemeralChatPinger me={me} ephemeralChat={chat} />
      <EphemeralChatMemberUpdateListener
        ephemeralChatTopicId={chat.topicId}
        channelId={chat.id}
        currentUserId={me.id}
      />
      <h3>{formatNameList(chat.members.map(({ displayName }) => displayName ?? ''))}</h3>
      <p>{placeName}</p>
      <button type="button" onClick={hidePoiChat}>
        Close
      </button>
      {children}
    </>
  )
}
