import { type ComponentType, useEffect } from 'react'
import { graphql } from 'react-relay'
import type { CommentsPreview_event$key } from '@/__generated__/CommentsPreview_event.graphql'
import type { CommentsPreview_me$key } from '@/__generated__/CommentsPreview_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import type { TextKey } from '@/core/i18n/TextKey'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useDialog } from '@/ui/dialogs/useDialog'
import { CommentsDisabledIcon } from '@/ui/icons/CommentsDisabledIcon'
import { CommentsLockedIcon } from '@/ui/icons/CommentsLockedIcon'
import { MessagesTabIcon } from '@/ui/icons/MessagesTabIcon'
import type { IconProps } from '@/ui/icons/SvgIcon'
import { UIText } from '@/ui/text/UIText'
import type { EntryData } from '../../actions/EventRendererContext'
import { MeetupCommentPane, MeetupComments } from '../../comments/MeetupCommentPane'
import { MeetupCommentView } from '../../comments/MeetupCommentView'
import styles from './CommentsPreview.module.css'

/** The icon and the text of the last row, depending on who may write comments. */
const FEET: Record<string, [Icon: ComponentType<IconProps>, text: TextKey]> = {
  NO_ONE: [CommentsDisabledIcon, 'COMMENTS_DISABLED'],
  ORGANIZERS_ONLY: [CommentsLockedIcon, 'COMMENTS_FOR_ORGANIZERS_ONLY'],
}
const OPEN_FOOT = [MessagesTabIcon, 'ADD_COMMENT'] as const

interface Props {
  event: CommentsPreview_event$key
  me: CommentsPreview_me$key | null | undefined
  entryData?: EntryData
}

/** The newest comments. A tap opens them all. */
export function CommentsPreview({ entryData, ...props }: Props) {
  const { t } = useTranslation()
  const event = useFragmentData(
    graphql`
      fragment CommentsPreview_event on Event
      @argumentDefinitions(clubId: { type: "ID" }, hasClubId: { type: "Boolean", defaultValue: false }) {
        commentCount
        commentsPermissions
        commentsPreview {
          id
          ...MeetupCommentView_comment @arguments(clubId: $clubId, includeRoles: $hasClubId)
        }
        club {
          game
        }
        ...MeetupCommentPane_event
      }
    `,
    props.event,
  )
  const me = useFragmentData(
    graphql`
      fragment CommentsPreview_me on User {
        ...MeetupCommentPane_me
      }
    `,
    props.me ?? null,
  )
  const comments = useDialog(
    (startsWriting: boolean, { isOpen, close, onDidDismiss }) =>
      me && (
        <MeetupCommentPane
          event={event}
          me={me}
          entryData={entryData}
          startsWriting={startsWriting}
          showCommentView={isOpen}
          closeCommentView={close}
          onDidDismiss={onDidDismiss}
        />
      ),
  )
  // iPhones only open the keyboard for a field that appears right after the tap.
  useEffect(() => {
    MeetupComments.preload().catch(() => {})
  }, [])
  const { commentsPermissions, commentsPreview, club } = event
  const commentCount = event.commentCount ?? 0
  const [Icon, text] = FEET[commentsPermissions ?? ''] ?? OPEN_FOOT
  const canWrite = commentsPermissions !== 'NO_ONE'
  // After a host has closed the comments, people still have to be able to report or delete what was written before.
  const canOpen = canWrite || commentCount > 0

  const title = (
    <UIText variant="h4" weight="bold" color="dark">
      {t('COMMENT_PREVIEW_TITLE_WITH_COUNT', {
        commentText: t('COMMENT', { count: commentCount }),
        formattedCount: commentCount,
      })}
    </UIText>
  )
  const foot = (
    <>
      <Icon width={20} height={20} />
      <UIText weight="bold">{t(text)}</UIText>
    </>
  )
  return (
    <div className={styles.comments}>
      <h2 className={styles.title}>
        {canOpen ? (
          <button type="button" className={styles.open} onClick={() => comments.open(false)}>
            {title}
          </button>
        ) : (
          title
        )}
      </h2>
      <div className={styles.box}>
        {commentsPreview.map((comment) => (
          <MeetupCommentView
            key={comment.id}
            comment={comment}
            game={club?.game}
            bodyClassName={styles.body}
          />
        ))}
        {canWrite ? (
          <button type="button" className={styles.action} onClick={() => comments.open(true)}>
            {foot}
          </button>
        ) : (
          <div className={styles.action}>{foot}</div>
        )}
      </div>
      {comments.dialog}
    </div>
  )
}
