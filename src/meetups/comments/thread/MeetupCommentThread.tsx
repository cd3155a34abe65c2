import { graphql } from 'react-relay'
import type { MeetupCommentThread_comment$key } from '@/__generated__/MeetupCommentThread_comment.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIText } from '@/ui/text/UIText'
import type { ChosenComment } from '../actions/ChosenComment'
import { type CommentViewer, canAct } from '../actions/commentRights'
import { MeetupCommentView } from '../MeetupCommentView'
import styles from './MeetupCommentThread.module.css'

/** The comment that somebody is replying to. */
export interface ReplyTarget {
  id: string
  creatorName?: string | null
}

interface Props {
  comment: MeetupCommentThread_comment$key
  /** The code of the group's game. */
  game?: string | null
  viewer: CommentViewer
  showReplies: boolean
  openReplies: (comment: ReplyTarget) => void
  closeReplies: () => void
  onLongPress: (comment: ChosenComment) => void
}

/** A comment on the meetup and, once they are opened, the replies to it. */
export function MeetupCommentThread({
  game,
  viewer,
  showReplies,
  openReplies,
  closeReplies,
  onLongPress,
  ...props
}: Props) {
  const { t } = useTranslation()
  const comment = useFragmentData(
    graphql`
      fragment MeetupCommentThread_comment on Comment
      @argumentDefinitions(clubId: { type: "ID" }, includeRoles: { type: "Boolean", defaultValue: false }) {
        id
        author {
          id
          displayName
        }
        paginatedComments(first: 10000) @connection(key: "MeetupCommentThread_paginatedComments") {
          edges {
            node {
              id
              author {
                id
              }
              ...MeetupCommentView_comment @arguments(clubId: $clubId, includeRoles: $includeRoles)
              ...ChosenComment_comment
            }
          }
        }
        ...MeetupCommentView_comment @arguments(clubId: $clubId, includeRoles: $includeRoles)
        ...ChosenComment_comment
      }
    `,
    props.comment,
  )
  const { id, author } = comment
  const replies = (comment.paginatedComments?.edges ?? []).map(({ node }) => node)
  const count = replies.length

  const getReplyText = () => {
    if (showReplies) return t('HIDE_REPLIES', { count })
    if (!count) return t('REPLY')
    return t('REPLIES_COUNT', { count })
  }
  const getLongPress = (pressed: ChosenComment & { readonly author?: { readonly id: string } | null }) =>
    canAct(viewer, pressed.author?.id) ? () => onLongPress(pressed) : undefined

  return (
    <MeetupCommentView
      comment={comment}
      game={game}
      isHighlighted={showReplies}
      onLongPress={getLongPress(comment)}
      renderReplyButton={() =>
        (author || count > 0) && (
          <button
            type="button"
            className={styles.replies}
            aria-expanded={showReplies}
            onClick={() =>
              showReplies ? closeReplies() : openReplies({ id, creatorName: author?.displayName })
            }
          >
            <UIText variant="body2" color="medium">
              {getReplyText()}
            </UIText>
          </button>
        )
      }
    >
      {showReplies &&
        replies.map((reply) => (
          <MeetupCommentView
            key={reply.id}
            isReply
            comment={reply}
            game={game}
            onLongPress={getLongPress(reply)}
          />
        ))}
    </MeetupCommentView>
  )
}
