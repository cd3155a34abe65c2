import { graphql } from 'react-relay'
import type { GroupDMSettings_channel$key } from '@/__generated__/GroupDMSettings_channel.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'

interface Props {
  channel: GroupDMSettings_channel$key
  close: () => void
  /** Shows a message of the conversation by its server id. */
  jumpToMessage: (chatv2MessageId: string) => void
  /** Called after the person has left the group. */
  updateAndRouteToDMList?: () => void
}

/** What can be done with a group conversation, for a `UIDialogPane` without a header. */
export default function GroupDMSettings(props: Props) {
  useFragmentData(
    graphql`
      fragment GroupDMSettings_channel on Channel {
        id
        name
        avatarUrl
        userSettings {
          isMuted
        }
        members {
          id
          username
          displayName
          avatarUrl
        }
      }
    `,
    props.channel,
  )
  return null
}
