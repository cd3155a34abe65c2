import ellipsis from 'ionicons/svg/ellipsis-horizontal.svg?raw'
import { type ReactNode, useState } from 'react'
import { graphql } from 'react-relay'
import type { MeetupCommentView_comment$key } from '@/__generated__/MeetupCommentView_comment.graphql'
import { getClubRoleColor } from '@/clubs/roles/clubRoles'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { isEmbeddedInMrl } from '@/core/host/hostBridge'
import { useTranslation } from '@/core/i18n/useTranslation'
import { ReportedEntityKind, useReportedEntities } from '@/support/reported/ReportedEntityContext'
import { LongPressable } from '@/ui/actions/LongPressable'
import { UIIconButton } from '@/ui/actions/UIIconButton'
import { classNames } from '@/ui/classNames'
import { UIText } from '@/ui/text/UIText'
import { useBlockedUsers } from '@/users/blocked/BlockedUserContext'
import styles from './MeetupCommentView.module.css'
import { BlurredComment } from './thread/BlurredComment'
import { CommentModerationStatus } from './thread/CommentModerationStatus'
import { CommentRow } from './thread/CommentRow'

interface Props {
  comment: MeetupCommentView_comment$key
  /** The code of the group's game, for the author's community badge. */
  game?: string | null
  isReply?: boolean
  isHighlighted?: boolean
  /** Not called for a comment without an author. A button does the same for people who can't do a long press. */
  onLongPress?: () => void
  /** Shown below the text. */
  renderReplyButton?: () => ReactNode
  avatarSize?: number
  bodyClassName?: string
  /** The replies. */
  children?: ReactNode
}

/**
 * One comment. A reported one, one under review, or one by somebody whom the person has blocked is hidden until the
 * person taps to see it.
 */
export function MeetupCommentView({
  game,
  isReply = false,
  isHighlighted = false,
  onLongPress,
  renderReplyButton,
  avatarSize,
  bodyClassName,
  children,
  ...props
}: Props) {
  const { t } = useTranslation()
  const comment = useFragmentData(
    graphql`
      fragment MeetupCommentView_comment on Comment
      @argumentDefinitions(clubId: { type: "ID" }, includeRoles: { type: "Boolean", defaultValue: false }) {
        id
        body
        moderationStatus
        author {
          id
          clubRoles(clubId: $clubId) @include(if: $includeRoles) {
            id
            name
          }
        }
        ...CommentRow_comment
      }
    `,
    props.comment,
  )
  const { id, author, moderationStatus } = comment
  const isReported = useReportedEntities().isEntityReported(ReportedEntityKind.COMMENT, id)
  const isRemoved = moderationStatus === CommentModerationStatus.REJECTED
  const hasText = !isRemoved && comment.body !== ''
  const isDoubtful = isReported || moderationStatus === CommentModerationStatus.PENDING
  const isFromBlocked = useBlockedUsers().isUserBlocked(author?.id ?? '')
  const startsHidden = hasText && (isDoubtful || isFromBlocked)
  // The comment is hidden again whenever its status changes.
  const state = `${id} ${moderationStatus} ${isReported} ${isFromBlocked}`
  const [revealed, setRevealed] = useState('')
  const isHidden = startsHidden && revealed !== state

  if (isEmbeddedInMrl && !author) return <BlurredComment id={id} />

  const canPress = onLongPress !== undefined && author !== null
  const row = (
    <CommentRow
      comment={comment}
      game={game}
      avatarSize={avatarSize}
      nameColor={getClubRoleColor(author?.clubRoles)}
      hidesTimeWithoutAuthor
      end={
        canPress && (
          <UIIconButton
            icon={ellipsis}
            size={16}
            color="medium"
            aria-label={t('MORE_OPTIONS')}
            className={styles.more}
            onClick={onLongPress}
          />
        )
      }
    >
      {isRemoved && (
        <UIText variant="body2" color="medium">
          {t('COMMENT_REMOVED')}
        </UIText>
      )}
      {hasText && !isHidden && (
        <UIText className={classNames(styles.body, bodyClassName)}>{comment.body}</UIText>
      )}
      {isHidden && (
        <UIText color="medium">
          {t(isDoubtful ? 'COMMENT_MAY_VIOLATE_GUIDELINES' : 'THIS_MESSAGE_IS_HIDDEN')}
        </UIText>
      )}
      {startsHidden && (
        <button type="button" className={styles.reveal} onClick={() => setRevealed(isHidden ? state : '')}>
          <UIText>{t(isHidden ? 'REVEAL_COMMENT' : 'HIDE_COMMENT')}</UIText>
        </button>
      )}
      {renderReplyButton?.()}
    </CommentRow>
  )
  return (
    <>
      <div
        data-comment-id={id}
        className={classNames(
          styles.comment,
          isReply && styles.reply,
          isHighlighted && styles.highlighted,
          canPress && styles.pressable,
        )}
      >
        {canPress ? <LongPressable onLongPress={onLongPress}>{row}</LongPressable> : row}
      </div>
      {children}
    </>
  )
}
