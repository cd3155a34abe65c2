import { graphql } from 'react-relay'
import type {
  ChosenComment_comment$data,
  ChosenComment_comment$key,
} from '@/__generated__/ChosenComment_comment.graphql'
import type { MeetupCommentView_comment$key } from '@/__generated__/MeetupCommentView_comment.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'

/** The comment whose actions are open. */
export type ChosenComment = ChosenComment_comment$key & MeetupCommentView_comment$key

export type ChosenCommentData = ChosenComment_comment$data

/** Reads the data that the actions need. */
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
