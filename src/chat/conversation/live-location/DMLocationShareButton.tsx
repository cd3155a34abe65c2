import { graphql } from 'react-relay'
import type { DMLocationShareButton_channel$key } from '@/__generated__/DMLocationShareButton_channel.graphql'
import type { DMLocationShareButton_me$key } from '@/__generated__/DMLocationShareButton_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'

interface Props {
  me: DMLocationShareButton_me$key
  channel: DMLocationShareButton_channel$key
}

/** Shares the person's live location with a conversation, or ends this. */
export function DMLocationShareButton(props: Props) {
  useFragmentData(
    graphql`
      fragment DMLocationShareButton_me on User {
        id
        displayName
        avatarUrl
        location
      }
    `,
    props.me,
  )
  useFragmentData(
    graphql`
      fragment DMLocationShareButton_channel on Channel {
        id
        members {
          username
          displayName
        }
        activeLocationSharingSessions {
          id
          expiresAt
          isStopped
          user {
            id
          }
        }
      }
    `,
    props.channel,
  )
  return null
}
