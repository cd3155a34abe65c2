import { useCallback, useEffect, useRef, useState } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { EventRendererShareEventPane_event$key } from '@/__generated__/EventRendererShareEventPane_event.graphql'
import { ChannelType } from '@/chat/share/ChannelType'
import type { OnRecipientsSelected, ShareRecipient } from '@/chat/share/ShareRecipient'
import { Visibility } from '@/clubs/roles/Visibility'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { getClubChannelPath } from '@/core/navigation/routes/clubPaths'
import { getDmChannelPath } from '@/core/navigation/routes/messagePaths'
import { useNavigate } from '@/core/navigation/useNavigate'
import { logError } from '@/core/reporting/logError'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { UIErrorBoundary } from '@/ui/errors/UIErrorBoundary'
import { PageTitle } from '@/ui/pages/PageTitle'
import { UIDialogPane } from '@/ui/pages/UIDialogPane'
import { UIPane } from '@/ui/pages/UIPane'
import { TestIds } from '@/ui/test-ids'
import { UIText } from '@/ui/text/UIText'
import { useToast } from '@/ui/toasts/ToastContext'
import { useEventRenderer } from '../actions/EventRendererContext'
import type { MeetupDialogProps } from '../actions/MeetupDialogProps'
import { getShareSources } from './getShareSources'
import { ShareEventMutation } from './ShareEventMutation'
import styles from './ShareEventPane.module.css'
import { useOutsideShare } from './useOutsideShare'

const ShareExperiencePage = lazyPart(() => import('@/chat/share/ShareExperiencePage'), UIDelayedSpinner)

const getConversationPath = ({ channelType, channelId, clubId }: ShareRecipient): string =>
  channelType === ChannelType.TEXT ? getClubChannelPath(clubId, channelId) : getDmChannelPath(channelId)

/** Sends the meetup into one conversation, or its link out of the app. */
export function ShareEventPane({ isOpen, close, onDidDismiss }: MeetupDialogProps) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const navigate = useNavigate()
  const { showErrorToast } = useToast()
  const renderer = useEventRenderer()
  const { open, onDismissEventDetails, onShareComplete, shareEventRecipientSourceOverrides } = renderer
  const event = useFragmentData<EventRendererShareEventPane_event$key>(
    graphql`
      fragment EventRendererShareEventPane_event on Event {
        id
        name
        visibility
        club {
          id
        }
      }
    `,
    renderer.event,
  )
  const isPrivate = event.visibility === Visibility.PRIVATE
  const outsideShare = useOutsideShare({ ...event, isPrivate })
  const [recipient, setRecipient] = useState<ShareRecipient | null>(null)
  const select = useCallback<OnRecipientsSelected>(([chosen]) => setRecipient(chosen ?? null), [])

  const isStillOpen = useRef(isOpen)
  useEffect(() => {
    isStillOpen.current = isOpen
  }, [isOpen])

  const closePane = () => {
    setRecipient(null)
    close()
    open('webStore', 'JoinMeetupAfterCloseSharePane')
    onDismissEventDetails?.()
  }

  const send = async (to: ShareRecipient) => {
    try {
      await ShareEventMutation.commit(environment, { channelIds: [to.channelId], eventId: event.id })
    } catch (error) {
      logError('shareEvent', 'shareEvent', 'EventRendererShareEventPane', error)
      return showErrorToast(t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'))
    }
    // Whoever has gone back meanwhile stays where they are.
    if (!isStillOpen.current) return
    navigate(getConversationPath(to), { keepSearch: true })
    onShareComplete?.()
    closePane()
  }

  const renderTitle = () => (
    <span className={styles.title}>
      <PageTitle>{t('SHARE')}</PageTitle>
      {recipient && (
        <UIText variant="body2" color="medium" textOverflow="ellipsis">
          {t('NAME_SELECTED', { name: recipient.channelName })}
        </UIText>
      )}
    </span>
  )
  const renderSend = () => (
    <UIAsyncButton
      fill="clear"
      color={recipient ? 'primary' : 'medium'}
      disabled={!recipient}
      dataTestId={TestIds.ShareExperienceSendBtnId}
      onClick={() => recipient && send(recipient)}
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
            {...outsideShare}
            sources={getShareSources(isPrivate, shareEventRecipientSourceOverrides)}
            clubIdsToFilterBy={isPrivate && event.club ? [event.club.id] : undefined}
            isItemSelected={({ id }) => id === recipient?.channelId}
            onRecipientsSelected={select}
          />
        </UIErrorBoundary>
      </UIPane>
    </UIDialogPane>
  )
}
