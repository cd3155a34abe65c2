import { graphql } from 'react-relay'
import { ConnectionHandler, type Environment, type RecordSourceSelectorProxy } from 'relay-runtime'
import type { CreateMeetupCommentReplyMutation as Mutation } from '@/__generated__/CreateMeetupCommentReplyMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

/** The newest reply is the last one. */
function addReply(store: RecordSourceSelectorProxy, commentId: string): void {
  const reply = store.getRootField('createMeetupCommentReply')?.getLinkedRecord('comment')
  const replies = store.get(commentId)?.getLinkedRecord('paginatedComments', { first: 10000 })
  if (!reply || !replies) return
  const edge = ConnectionHandler.createEdge(store, replies, reply, 'CommentEdge')
  ConnectionHandler.insertEdgeAfter(replies, edge)
}

export const CreateMeetupCommentReplyMutation = {
  commit: (environment: Environment, input: Mutation['variables']['input']) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation CreateMeetupCommentReplyMutation($input: CreateMeetupCommentReplyInput!) {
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
            comment {
              id
              ...MeetupCommentView_comment
              ...ChosenComment_comment
            }
          }
        }
      `,
      variables: { input },
      updater: (store) => addReply(store, input.commentId),
    }),
}
