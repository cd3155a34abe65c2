import { graphql } from 'react-relay'
import type { ConversationRow_channel$key } from '@/__generated__/ConversationRow_channel.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { PictureRow } from '@/ui/lists/PictureRow'
import { UIAvatar } from '@/ui/people/UIAvatar'

export function ConversationRow({ channel }: { channel: ConversationRow_channel$key }) {
  const { name, avatarUrl } = useFragmentData(
    graphql`
      fragment ConversationRow_channel on Channel {
        name
        avatarUrl
      }
    `,
    channel,
  )
  return (
    <PictureRow
      name={name}
      picture={<UIAvatar avatarUrl={avatarUrl} name={name} size={48} allowRandomBgColor />}
    />
  )
}
