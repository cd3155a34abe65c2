import { useTranslation } from '@/core/i18n/useTranslation'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { UIErrorBoundary } from '@/ui/errors/UIErrorBoundary'
import { PageTitle } from '@/ui/pages/PageTitle'
import { UIPane } from '@/ui/pages/UIPane'
import { TestIds } from '@/ui/test-ids'
import ShareExperiencePage, { type ShareExperiencePageProps } from './ShareExperiencePage'
import type { ShareRecipient } from './ShareRecipient'

export interface RecipientPaneProps
  extends Omit<ShareExperiencePageProps, 'isItemSelected' | 'onRecipientsSelected'> {
  recipient: ShareRecipient | null
  setRecipient: (recipient: ShareRecipient | null) => void
  /** What the header calls the recipient. By default, it is the channel's name. */
  selectedName?: string
  /** False if there is nothing to send. */
  canSend?: boolean
  /** The button is busy until it resolves. */
  send: (recipient: ShareRecipient) => Promise<unknown>
  close: () => void
}

/** Lets a person choose one conversation, and has the button that sends something there. */
export function RecipientPane({
  recipient,
  setRecipient,
  selectedName = recipient?.channelName,
  canSend = true,
  send,
  close,
  ...sheet
}: RecipientPaneProps) {
  const { t } = useTranslation()
  const isReady = canSend && recipient !== null
  const renderTitle = () => (
    <PageTitle details={recipient ? t('NAME_SELECTED', { name: selectedName }) : undefined}>
      {t('SHARE_TITLE')}
    </PageTitle>
  )
  const renderSend = () => (
    <UIAsyncButton
      fill="clear"
      size="small"
      color={isReady ? 'primary' : 'medium'}
      disabled={!isReady}
      dataTestId={TestIds.ShareExperienceSendBtnId}
      onClick={() => recipient && send(recipient)}
    >
      {t('SEND')}
    </UIAsyncButton>
  )
  return (
    <UIPane
      scrollable={false}
      onClickBack={close}
      renderHeaderTitle={renderTitle}
      renderHeaderEnd={renderSend}
    >
      <UIErrorBoundary>
        <ShareExperiencePage
          {...sheet}
          isItemSelected={({ id }) => id === recipient?.channelId}
          onRecipientsSelected={([chosen]) => setRecipient(chosen ?? null)}
        />
      </UIErrorBoundary>
    </UIPane>
  )
}
