import { useState } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { GO_BACK_ON_CLOSE } from '@/core/navigation/GO_BACK_ON_CLOSE'
import { useClubsPageBaseRoute } from '@/core/navigation/routes/ClubsPageBaseRouteContext'
import { useNavigate, useReadLocation } from '@/core/navigation/useNavigate'
import { useStillOpenCheck } from '@/ui/dialogs/useStillOpenCheck'
import { UIDialogPane } from '@/ui/pages/UIDialogPane'
import { useToast } from '@/ui/toasts/ToastContext'
import { getConversationPath } from './getConversationPath'
import { RecipientPane, type RecipientPaneProps } from './RecipientPane'
import type { ShareRecipient } from './ShareRecipient'

interface Props extends Omit<RecipientPaneProps, 'recipient' | 'setRecipient'> {
  isOpen: boolean
  onDidDismiss: () => void
  /** Resolves to whether the backend has accepted it. If not, the pane stays open for another try. */
  send: (recipient: ShareRecipient) => Promise<boolean>
  /** Called once it is sent, unless the conversation can't open here. The pane closes in any case. */
  onSent?: () => void
}

/**
 * Sends something to one conversation and opens that, or shares its link outside the app. Inside some games, people stay
 * where they are.
 */
export default function SharePane({ isOpen, close, onDidDismiss, send, onSent, ...pane }: Props) {
  const { t } = useTranslation()
  const { showSuccessToast } = useToast()
  const navigate = useNavigate()
  const readLocation = useReadLocation()
  const baseRoute = useClubsPageBaseRoute()
  const watchDialog = useStillOpenCheck(isOpen)
  const [recipient, setRecipient] = useState<ShareRecipient | null>(null)

  const closePane = () => {
    setRecipient(null)
    close()
  }
  const sendTo = async (to: ShareRecipient) => {
    const isStillOpen = watchDialog()
    const hasArrived = await send(to)
    // Don't navigate if the person has since closed the pane.
    if (!hasArrived || !isStillOpen()) return
    let isAtConversation = true
    // The id of a new conversation that began with this is not known here.
    if (to.channelType) {
      const path = getConversationPath(to, baseRoute)
      navigate(path, { keepSearch: true, state: GO_BACK_ON_CLOSE })
      isAtConversation = readLocation().pathname === path
    }
    if (isAtConversation) onSent?.()
    showSuccessToast(t('SHARED_EXCLAMATION'))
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
