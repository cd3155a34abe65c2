import { graphql } from 'react-relay'
import type { useConversation_channel$key } from '@/__generated__/useConversation_channel.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { usePersonName } from '@/ui/people/usePersonName'
import { describeConversation } from './describeConversation'

/** A conversation in a list, and what it is called there. */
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
          ...personFields @relay(mask: false)
        }
      }
    `,
    ref,
  )
  return { conversation, ...describeConversation(conversation, usePersonName(), t) }
}
