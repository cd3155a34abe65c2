import { graphql } from 'react-relay'
import type { ConversationRow_channel$key } from '@/__generated__/ConversationRow_channel.graphql'
import { EntryPoint } from '@/core/analytics/EntryPoint'
import { entryPointTracker } from '@/core/analytics/entryPointTracker'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { LEAVE_BY_STEP_BACK } from '@/core/navigation/LEAVE_BY_STEP_BACK'
import { getDmChannelPath } from '@/core/navigation/routes/messagePaths'
import { useNavigate } from '@/core/navigation/useNavigate'
import { PictureRow } from '@/ui/lists/PictureRow'
import { ConversationAvatar } from '../list/ConversationAvatar'
import { useConversation } from '../list/useConversation'

/** A conversation in the list of the person's own. A tap opens it. */
export function ConversationRow(props: { channel: ConversationRow_channel$key }) {
  const navigate = useNavigate()
  const channel = useFragmentData(
    graphql`
      fragment ConversationRow_channel on Channel {
        lastMessageSent
        unreadMessageCount
        ...useConversation_channel
      }
    `,
    props.channel,
  )
  const { conversation, name, details, avatarUrl } = useConversation(channel)
  const open = () => {
    entryPointTracker.addEntryPoint(EntryPoint.MESSAGES)
    navigate(getDmChannelPath(conversation.id), { state: LEAVE_BY_STEP_BACK })
  }
  return (
    <PictureRow
      name={name}
      details={details}
      picture={<ConversationAvatar conversation={conversation} name={name} avatarUrl={avatarUrl} size={48} />}
      onClick={open}
    />
  )
}
