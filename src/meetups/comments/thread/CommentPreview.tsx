import { graphql } from 'react-relay'
import type { CommentPreview_comment$key } from '@/__generated__/CommentPreview_comment.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { UIText } from '@/ui/text/UIText'
import { CommentRow } from './CommentRow'

interface Props {
  comment: CommentPreview_comment$key
  /** The code of the group's game. */
  game?: string | null
}

/** A comment with its full text, even if moderation has hidden it, for dialogs about that comment. */
export function CommentPreview({ game, ...props }: Props) {
  const comment = useFragmentData(
    graphql`
      fragment CommentPreview_comment on Comment {
        body
        ...CommentRow_comment
      }
    `,
    props.comment,
  )
  return (
    <CommentRow comment={comment} game={game}>
      <UIText>{comment.body}</UIText>
    </CommentRow>
  )
}
