import ellipsis from 'ionicons/svg/ellipsis-horizontal.svg?raw'
import { useState } from 'react'
import { graphql } from 'react-relay'
import type { MeetupCommentPane_event$key } from '@/__generated__/MeetupCommentPane_event.graphql'
import type { MeetupCommentPane_me$key } from '@/__generated__/MeetupCommentPane_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { UIIconButton } from '@/ui/actions/UIIconButton'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { UIErrorBoundary } from '@/ui/errors/UIErrorBoundary'
import { UIDialogPane } from '@/ui/pages/UIDialogPane'
import type { EntryData } from '../actions/EventRendererContext'
import styles from './MeetupCommentPane.module.css'
import { MeetupCommentsNotifyDrawer } from './notifications/MeetupCommentsNotifyDrawer'

export const MeetupComments = lazyPart(() => import('./MeetupComments'), UIDelayedSpinner)

interface Props {
  event: MeetupCommentPane_event$key
  me: MeetupCommentPane_me$key
  /** Where the meetup was opened. */
  entryData?: EntryData
  /** Whether the person has come to write. */
  startsWriting?: boolean
  showCommentView: boolean
  closeCommentView: () => void
  onDidDismiss?: () => void
}

/** The pane with the comments on a meetup. */
export function MeetupCommentPane({
  entryData,
  startsWriting,
  showCommentView,
  closeCommentView,
  onDidDismiss,
  ...props
}: Props) {
  const { t } = useTranslation()
  const event = useFragmentData(
    graphql`
      fragment MeetupCommentPane_event on Event {
        id
        creator {
          id
        }
        club {
          id
          game
          myPermissions
        }
        rsvpStatus
        isSubscribed
        commentsPermissions
      }
    `,
    props.event,
  )
  const me = useFragmentData(
    graphql`
      fragment MeetupCommentPane_me on User {
        id
        displayName
        avatarUrl
      }
    `,
    props.me,
  )
  const [isNotifyDrawerOpen, setIsNotifyDrawerOpen] = useState(false)
  return (
    <UIDialogPane
      isOpen={showCommentView}
      close={closeCommentView}
      onDidDismiss={onDidDismiss}
      headerText={t('COMMENT', { count: 2 })}
      renderHeaderEnd={() => (
        <UIIconButton
          icon={ellipsis}
          size={23}
          color="dark"
          aria-label={t('NOTIFICATIONS')}
          className={styles.notifications}
          onClick={() => setIsNotifyDrawerOpen(true)}
        />
      )}
    >
      <UIErrorBoundary>
        <MeetupComments event={event} me={me} entryData={entryData} startsWriting={startsWriting} />
      </UIErrorBoundary>
      <MeetupCommentsNotifyDrawer
        eventId={event.id}
        isSubscribed={event.isSubscribed ?? false}
        isOpen={isNotifyDrawerOpen}
        close={() => setIsNotifyDrawerOpen(false)}
      />
    </UIDialogPane>
  )
}
