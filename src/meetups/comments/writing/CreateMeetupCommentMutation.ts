import { graphql } from 'react-relay'
import { ConnectionHandler, type Environment } from 'relay-runtime'
import type { CreateMeetupCommentMutation as Mutation } from '@/__generated__/CreateMeetupCommentMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

/** The list has the newest comment first, so a new one is prepended. */
const getCommentsId = (eventId: string) =>
  ConnectionHandler.getConnectionID(eventId, 'CommentConnectionLoader_paginatedComments', { desc: true })

export const CreateMeetupCommentMutation = {
  commit: (environment: Environment, input: Mutation['variables']['input']) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation CreateMeetupCommentMutation($input: CreateMeetupCommentInput!, $connections: [ID!]!) {
          createMeetupComment(input: $input) {
            parentEvent {
              id
              commentCount
              commentsPreview {
                id
                ...MeetupCommentView_comment
              }
            }
            comment @prependNode(connections: $connections, edgeTypeName: "CommentEdge") {
              id
              ...MeetupCommentThread_comment
            }
          }
        }
      `,
      variables: { input, connections: [getCommentsId(input.eventId)] },
      rejectWith: 'error',
    }),
}
