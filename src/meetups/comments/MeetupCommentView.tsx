import { graphql } from 'react-relay'
import type { MeetupCommentView_comment$key } from '@/__generated__/MeetupCommentView_comment.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { UIText } from '@/ui/text/UIText'

interface Props {
  comment: MeetupCommentView_comment$key
  /** Of the meetup's group: its badge shows on the author. */
  game?: string | null
  bodyClassName?: string
}

/** One comment: who wrote it, when, and what. */
export function MeetupCommentView({ bodyClassName, ...props }: Props) {
  const { body } = useFragmentData(
    graphql`
      fragment MeetupCommentView_comment on Comment
      @argumentDefinitions(clubId: { type: "ID" }, includeRoles: { type: "Boolean", defaultValue: false }) {
        id
        body
        author {
          id
          clubRoles(clubId: $clubId) @include(if: $includeRoles) {
            id
            name
          }
        }
      }
    `,
    props.comment,
  )
  return <UIText className={bodyClassName}>{body}</UIText>
}
