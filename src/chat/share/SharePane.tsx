import { useCallback, useState } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { LEAVE_BY_STEP_BACK } from '@/core/navigation/LEAVE_BY_STEP_BACK'
import { useClubsPageBaseRoute } from '@/core/navigation/routes/ClubsPageBaseRouteContext'
import { getClubChannelPath } from '@/core/navigation/routes/clubPaths'
import { getDmChannelPath } from '@/core/navigation/routes/messagePaths'
import { useNavigate } from '@/core/navigation/useNavigate'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { useClosedDialogCheck } from '@/ui/dialogs/useClosedDialogCheck'
import { UIErrorBoundary } from '@/ui/errors/UIErrorBoundary'
import { PageTitle } from '@/ui/pages/PageTitle'
import { UIDialogPane } from '@/ui/pages/UIDialogPane'
import { UIPane } from '@/ui/pages/UIPane'
import { TestIds } from '@/ui/test-ids'
import { ChannelType } from '../conversation/ChannelType'
import ShareExperiencePage, { type ShareExperiencePageProps } from './ShareExperiencePage'
import type { OnRecipientsSelected, ShareRecipient } from './ShareRecipient'

/** Null for a friend with whom there was no conversation yet: the id of the new one is not known here. */
function getConversationPath(
  { channelType, channelId, clubId }: ShareRecipient,
  baseRoute: string,
): string | null {
  if (!channelType) return null
  return channelType === ChannelType.TEXT
    ? getClubChannelPath(clubId, channelId, baseRoute)
    : getDmChannelPath(channelId)
}

interface Props extends Omit<ShareExperiencePageProps, 'isItemSelected' | 'onRecipientsSelected'> {
  isOpen: boolean
  close: () => void
  onDidDismiss: () => void
  /** Resolves with whether the backend has accepted it. If not, the pane stays open for another try. */
  send: (recipient: ShareRecipient) => Promise<boolean>
  /** Called once it is sent and the app has navigated to the conversation. The pane closes then. */
  onSent?: () => void
}

/** Sends something to one conversation and opens that, or shares its link outside the app. */
export default function SharePane({ isOpen, close, onDidDismiss, send, onSent, ...sheet }: Props) {
  const { t } = useTranslation()
  const navigate = useNavigate()
  const baseRoute = useClubsPageBaseRoute()
  const watchDialog = useClosedDialogCheck(isOpen)
  const [recipient, setRecipient] = useState<ShareRecipient | null>(null)
  const select = useCallback<OnRecipientsSelected>(([chosen]) => setRecipient(chosen ?? null), [])

  const closePane = () => {
    setRecipient(null)
    close()
  }
  const sendTo = async (to: ShareRecipient) => {
    const isStillOpen = watchDialog()
    const hasArrived = await send(to)
    // Don't navigate if the person has closed the pane meanwhile.
    if (!hasArrived || !isStillOpen()) return
    const path = getConversationPath(to, baseRoute)
    if (path) navigate(path, { keepSearch: true, state: LEAVE_BY_STEP_BACK })
    onSent?.()
    closePane()
  }

  const renderTitle = () => (
    <PageTitle details={recipient ? t('NAME_SELECTED', { name: recipient.channelName }) : undefined}>
      {t('SHARE')}
    </PageTitle>
  )
  const renderSend = () => (
    <UIAsyncButton
      fill="clear"
      size="small"
      color={recipient ? 'primary' : 'medium'}
      disabled={!recipient}
      dataTestId={TestIds.ShareExperienceSendBtnId}
      onClick={() => recipient && sendTo(recipient)}
    >
      {t('SEND')}
    </UIAsyncButton>
  )
  return (
    <UIDialogPane disableDefaultHeader isOpen={isOpen} close={closePane} onDidDismiss={onDidDismiss}>
      <UIPane
        scrollable={false}
        onClickBack={closePane}
        renderHeaderTitle={renderTitle}
        renderHeaderEnd={renderSend}
      >
        <UIErrorBoundary>
          <ShareExperiencePage
            {...sheet}
            isItemSelected={({ id }) => id === recipient?.channelId}
            onRecipientsSelected={select}
          />
        </UIErrorBoundary>
      </UIPane>
    </UIDialogPane>
  )
}
