import { graphql } from 'react-relay'
import type {
  ChosenComment_comment$data,
  ChosenComment_comment$key,
} from '@/__generated__/ChosenComment_comment.graphql'
import type { MeetupCommentView_comment$key } from '@/__generated__/MeetupCommentView_comment.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'

/** A comment of the thread about which somebody wants to do something. */
export type ChosenComment = ChosenComment_comment$key & MeetupCommentView_comment$key

export type ChosenCommentData = ChosenComment_comment$data

/** What is to be known of it for that. */
export const useChosenComment = (comment: ChosenComment): ChosenCommentData =>
  useFragmentData(
    graphql`
      fragment ChosenComment_comment on Comment {
        id
        body
        entityId
        entityType
        isSubscribed
        author {
          id
          displayName
        }
        ...CommentPreview_comment
      }
    `,
    comment,
  )
