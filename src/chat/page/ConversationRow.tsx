import { graphql } from 'react-relay'
import type { ConversationRow_channel$key } from '@/__generated__/ConversationRow_channel.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { LEAVE_BY_STEP_BACK } from '@/core/navigation/LEAVE_BY_STEP_BACK'
import { getDmChannelPath } from '@/core/navigation/routes/messagePaths'
import { useNavigate } from '@/core/navigation/useNavigate'
import { PictureRow } from '@/ui/lists/PictureRow'
import { UIAvatar } from '@/ui/people/UIAvatar'
import { describeConversation } from '../conversation/describeConversation'

/** A conversation in the list of the person's own. A tap opens it. */
export function ConversationRow({ channel }: { channel: ConversationRow_channel$key }) {
  const { t } = useTranslation()
  const navigate = useNavigate()
  const conversation = useFragmentData(
    graphql`
      fragment ConversationRow_channel on Channel {
        id
        name
        type
        avatarUrl
        members {
          username
          displayName
          avatarUrl
        }
      }
    `,
    channel,
  )
  const { name, avatarUrl, details } = describeConversation(conversation, t)
  return (
    <PictureRow
      name={name}
      details={details}
      onClick={() => navigate(getDmChannelPath(conversation.id), { state: LEAVE_BY_STEP_BACK })}
      picture={<UIAvatar avatarUrl={avatarUrl} name={name} size={48} allowRandomBgColor />}
    />
  )
}
