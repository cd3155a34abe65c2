import { graphql } from 'react-relay'
import { ConnectionHandler, type Environment } from 'relay-runtime'
import type { CreateMeetupCommentReplyMutation as Mutation } from '@/__generated__/CreateMeetupCommentReplyMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

/** The list has the newest reply last, so a new one is appended. */
const getRepliesId = (commentId: string) =>
  ConnectionHandler.getConnectionID(commentId, 'MeetupCommentThread_paginatedComments')

export const CreateMeetupCommentReplyMutation = {
  commit: (environment: Environment, input: Mutation['variables']['input']) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation CreateMeetupCommentReplyMutation($input: CreateMeetupCommentReplyInput!, $connections: [ID!]!) {
          createMeetupCommentReply(input: $input) {
            parentEvent {
              id
              commentCount
              commentsPreview {
                id
                ...MeetupCommentView_comment
              }
            }
            parentComment {
              id
              commentCount
            }
            comment @appendNode(connections: $connections, edgeTypeName: "CommentEdge") {
              id
              ...MeetupCommentView_comment
              ...ChosenComment_comment
            }
          }
        }
      `,
      variables: { input, connections: [getRepliesId(input.commentId)] },
      rejectWith: 'error',
    }),
}
