import type { DMSettings_channel$key } from '@/__generated__/DMSettings_channel.graphql'
import { useRouteHistory } from '@/core/navigation/history/RouteHistoryContext'
import { getMessagesPath } from '@/core/navigation/routes/messagePaths'
import { useNavigate } from '@/core/navigation/useNavigate'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import { UIDialogPane } from '@/ui/pages/UIDialogPane'
import DMSettings from './settings/DMSettings'

interface Props extends DialogControls {
  channel: DMSettings_channel$key
  jumpToMessage: (chatv2MessageId: string) => void
  closeConversation: () => void
}

/** The settings of a conversation between two people, over the conversation. */
export default function DMSettingsPane({ channel, jumpToMessage, closeConversation, ...controls }: Props) {
  const navigate = useNavigate()
  const [cameFrom] = useRouteHistory().getRouteHistory()
  const goToList = () => {
    controls.close()
    if (cameFrom?.pathname === getMessagesPath()) closeConversation()
    else navigate(getMessagesPath(), { replace: true })
  }
  return (
    <UIDialogPane {...controls} disableDefaultHeader>
      <DMSettings
        channel={channel}
        close={controls.close}
        jumpToMessage={jumpToMessage}
        updateAndRouteToDMList={goToList}
      />
    </UIDialogPane>
  )
}
