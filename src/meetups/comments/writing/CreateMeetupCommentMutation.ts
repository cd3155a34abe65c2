import { graphql } from 'react-relay'
import { ConnectionHandler, type Environment, type RecordSourceSelectorProxy } from 'relay-runtime'
import type { CreateMeetupCommentMutation as Mutation } from '@/__generated__/CreateMeetupCommentMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

/** The newest comment is the first of the list. */
function addComment(store: RecordSourceSelectorProxy, eventId: string): void {
  const comment = store.getRootField('createMeetupComment')?.getLinkedRecord('comment')
  const event = store.get(eventId)
  const list =
    event &&
    ConnectionHandler.getConnection(event, 'CommentConnectionLoader_paginatedComments', { desc: true })
  if (!comment || !list) return
  ConnectionHandler.insertEdgeBefore(list, ConnectionHandler.createEdge(store, list, comment, 'CommentEdge'))
}

export const CreateMeetupCommentMutation = {
  commit: (environment: Environment, input: Mutation['variables']['input']) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation CreateMeetupCommentMutation($input: CreateMeetupCommentInput!) {
          createMeetupComment(input: $input) {
            parentEvent {
              id
              commentCount
              commentsPreview {
                id
                ...MeetupCommentView_comment
              }
            }
            comment {
              id
              ...MeetupCommentThread_comment
            }
          }
        }
      `,
      variables: { input },
      updater: (store) => addComment(store, input.eventId),
    }),
}
