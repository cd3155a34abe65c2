import { useState } from 'react'
import { LEAVE_BY_STEP_BACK } from '@/core/navigation/LEAVE_BY_STEP_BACK'
import { useClubsPageBaseRoute } from '@/core/navigation/routes/ClubsPageBaseRouteContext'
import { useNavigate } from '@/core/navigation/useNavigate'
import { useClosedDialogCheck } from '@/ui/dialogs/useClosedDialogCheck'
import { UIDialogPane } from '@/ui/pages/UIDialogPane'
import { getConversationPath } from './getConversationPath'
import { RecipientPane, type RecipientPaneProps } from './RecipientPane'
import type { ShareRecipient } from './ShareRecipient'

interface Props extends Omit<RecipientPaneProps, 'recipient' | 'setRecipient'> {
  isOpen: boolean
  onDidDismiss: () => void
  /** Resolves with whether the backend has accepted it. If not, the pane stays open for another try. */
  send: (recipient: ShareRecipient) => Promise<boolean>
  /** Called once it is sent and the app has navigated to the conversation. The pane closes then. */
  onSent?: () => void
}

/** Sends something to one conversation and opens that, or shares its link outside the app. */
export default function SharePane({ isOpen, close, onDidDismiss, send, onSent, ...pane }: Props) {
  const navigate = useNavigate()
  const baseRoute = useClubsPageBaseRoute()
  const watchDialog = useClosedDialogCheck(isOpen)
  const [recipient, setRecipient] = useState<ShareRecipient | null>(null)

  const closePane = () => {
    setRecipient(null)
    close()
  }
  const sendTo = async (to: ShareRecipient) => {
    const isStillOpen = watchDialog()
    const hasArrived = await send(to)
    // Don't navigate if the person has closed the pane meanwhile.
    if (!hasArrived || !isStillOpen()) return
    // The id of a new conversation, which has begun with this, is not known here.
    if (to.channelType) {
      navigate(getConversationPath(to, baseRoute), { keepSearch: true, state: LEAVE_BY_STEP_BACK })
    }
    onSent?.()
    closePane()
  }
  return (
    <UIDialogPane disableDefaultHeader isOpen={isOpen} close={closePane} onDidDismiss={onDidDismiss}>
      <RecipientPane
        {...pane}
        recipient={recipient}
        setRecipient={setRecipient}
        send={sendTo}
        close={closePane}
      />
    </UIDialogPane>
  )
}
