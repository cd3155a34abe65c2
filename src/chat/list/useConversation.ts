import { graphql } from 'react-relay'
import type { useConversation_channel$key } from '@/__generated__/useConversation_channel.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { describeConversation } from './describeConversation'

/** How a conversation is called in a list, and what its picture shows. */
export function useConversation(ref: useConversation_channel$key) {
  const { t } = useTranslation()
  const conversation = useFragmentData(
    graphql`
      fragment useConversation_channel on Channel {
        id
        name
        type
        avatarUrl
        members {
          id
          username
          displayName
          avatarUrl
        }
      }
    `,
    ref,
  )
  return { conversation, ...describeConversation(conversation, t) }
}
