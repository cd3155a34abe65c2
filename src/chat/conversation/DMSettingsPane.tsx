import { graphql } from 'react-relay'
import type { DMSettingsPane_channel$key } from '@/__generated__/DMSettingsPane_channel.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useRouteHistory } from '@/core/navigation/history/RouteHistoryContext'
import { getMessagesPath } from '@/core/navigation/routes/messagePaths'
import { useNavigate } from '@/core/navigation/useNavigate'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import { UIDialogPane } from '@/ui/pages/UIDialogPane'
import { useMessagesOptions } from '../core/MessagesContext'
import GroupDMSettings from '../groups/GroupDMSettings'
import { ChannelType } from './ChannelType'
import DMSettings from './settings/DMSettings'

interface Props extends DialogControls {
  channel: DMSettingsPane_channel$key
  jumpToMessage: (chatv2MessageId: string) => void
  closeConversation: () => void
}

/** The settings of a conversation, over the conversation. */
export default function DMSettingsPane({ jumpToMessage, closeConversation, ...props }: Props) {
  const { channel: ref, ...controls } = props
  const channel = useFragmentData(
    graphql`
      fragment DMSettingsPane_channel on Channel {
        type
        ...DMSettings_channel
        ...GroupDMSettings_channel
      }
    `,
    ref,
  )
  const navigate = useNavigate()
  const { returnToGame } = useMessagesOptions()
  const [cameFrom] = useRouteHistory().getRouteHistory()
  const goToList = () => {
    controls.close()
    if (returnToGame || cameFrom?.pathname === getMessagesPath()) closeConversation()
    else navigate(getMessagesPath(), { replace: true })
  }
  const Settings = channel.type === ChannelType.DM_GROUP ? GroupDMSettings : DMSettings
  return (
    <UIDialogPane {...controls} disableDefaultHeader>
      <Settings
        channel={channel}
        close={controls.close}
        jumpToMessage={jumpToMessage}
        updateAndRouteToDMList={goToList}
      />
    </UIDialogPane>
  )
}
