import { memo, type ReactNode } from 'react'
import { graphql } from 'react-relay'
import type { EventDetailsQR_Query } from '@/__generated__/EventDetailsQR_Query.graphql'
import { isNotFound } from '@/core/graphql/isNotFound'
import { QueryView } from '@/core/graphql/QueryView'
import { useTranslation } from '@/core/i18n/useTranslation'
import { PAGE_ID_ATTRIBUTE, QuillmarPageProvider } from '@/core/navigation/page/QuillmarPageProvider'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { ErrorPanel } from '@/ui/errors/ErrorPanel'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { PageContent } from '@/ui/pages/PageContent'
import { UIDialogPane } from '@/ui/pages/UIDialogPane'
import type { EntryData, EventRendererCallbacks } from '../actions/EventRendererContext'
import { EventRendererProvider } from '../actions/EventRendererProvider'
import { EventDetails } from './EventDetails'
import styles from './EventDetailsQR.module.css'
import { BackButton } from './header/BackButton'

/** What happens after each of these. By default, the page closes. */
type Callbacks = Pick<
  EventRendererCallbacks,
  'onDismissEventDetails' | 'onReportComplete' | 'onRouteToClub' | 'onShareComplete'
>

interface Props extends Callbacks {
  isOpen: boolean
  close: () => void
  onDidDismiss?: () => void
  eventId: string
  /** The club that it was opened from. Its roles colour the names. */
  clubId?: string
  entryData?: EntryData
  /** Asked before the person leaves for the club; false keeps them here. */
  onBeforeAction?: () => boolean
  shareEventRecipientSourceOverrides?: readonly string[]
  /** As for `UIDialog`. */
  disableGlobalDismiss?: boolean
}

interface LastViewProps {
  isOpen: boolean
  children: ReactNode
}

/**
 * Keeps what was last shown while the page closes, as people who have just deleted the meetup need no note about it.
 */
const LastView = memo(
  ({ children }: LastViewProps) => children,
  (_, { isOpen }) => !isOpen,
)

/** The page of a meetup, in a pane over the page from which it was opened. */
export default function EventDetailsQR({
  isOpen,
  close,
  onDidDismiss,
  eventId,
  clubId = '',
  entryData,
  onBeforeAction,
  shareEventRecipientSourceOverrides,
  disableGlobalDismiss,
  onDismissEventDetails = close,
  onReportComplete = close,
  onRouteToClub = close,
  onShareComplete = close,
}: Props) {
  const { t } = useTranslation()
  const goneNote = (
    <div className={styles.note}>
      <DialogTitle variant="body1" weight="regular">
        {t('MEETUP_NO_LONGER_AVAILABLE')}
      </DialogTitle>
    </div>
  )
  return (
    <UIDialogPane
      disableDefaultHeader
      disableGlobalDismiss={disableGlobalDismiss}
      isOpen={isOpen}
      close={close}
      onDidDismiss={onDidDismiss}
    >
      {/* The content is in front, though the page that contains this pane is covered and counts as hidden. */}
      <QuillmarPageProvider isActivePage={isOpen} pageId="meetup">
        <div className={styles.page} {...{ [PAGE_ID_ATTRIBUTE]: 'meetup' }}>
          <BackButton onClick={close} />
          <PageContent>
            <QueryView<EventDetailsQR_Query>
              query={graphql`
            query EventDetailsQR_Query($eventId: ID!, $clubId: ID!, $hasClubId: Boolean!) {
              me {
                ...EventRendererProvider_me
                ...EventDetails_me
                id
              }
              event(id: $eventId) {
                ...EventRendererProvider_event
                ...EventDetails_event @arguments(clubId: $clubId, hasClubId: $hasClubId)
                id
              }
            }
          `}
              variables={{ eventId, clubId, hasClubId: clubId !== '' }}
              loading={<UIDelayedSpinner />}
              failure={(retry, failure) =>
                isNotFound(failure) ? (
                  goneNote
                ) : (
                  <ErrorPanel errorMessage={t('UNABLE_TO_FETCH_MEETUP_DETAILS')} reload={retry} />
                )
              }
            >
              {({ me, event }, _, failure) => (
                <LastView isOpen={isOpen}>
                  {event && !isNotFound(failure) ? (
                    <EventRendererProvider
                      event={event}
                      me={me}
                      entryData={entryData ?? { entryPoint: '' }}
                      shareEventRecipientSourceOverrides={shareEventRecipientSourceOverrides}
                      onRouteToClub={onRouteToClub}
                      onShareComplete={onShareComplete}
                      onDismissEventDetails={onDismissEventDetails}
                      onDeleteComplete={close}
                      onReportComplete={onReportComplete}
                    >
                      <EventDetails
                        event={event}
                        me={me}
                        entryData={entryData}
                        onBeforeAction={onBeforeAction}
                      />
                    </EventRendererProvider>
                  ) : (
                    goneNote
                  )}
                </LastView>
              )}
            </QueryView>
          </PageContent>
        </div>
      </QuillmarPageProvider>
    </UIDialogPane>
  )
}
