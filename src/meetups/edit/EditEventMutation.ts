import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { EditEventMutation as Mutation } from '@/__generated__/EditEventMutation.graphql'
import { mutate } from '@/core/graphql/mutate'
import { buildSingleUploadable } from '@/core/graphql/uploadables'

type Input = Mutation['variables']['input']

interface Changes extends Omit<Input, 'avatarFile' | 'coverPhotoUrl'> {
  /** A new photo. */
  avatarFile: File | null
}

export const EditEventMutation = {
  /** Rejects with the whole error, whose codes say which contents were refused. */
  commit: (environment: Environment, { avatarFile, ...changes }: Changes) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation EditEventMutation($input: EditEventInput!) {
          editEvent(input: $input) {
            event {
              id
              clubId
              coverPhotoUrl
              eventTime
              eventEndTime
              location
              name
              rsvpStatus
              commentsPermissions
              ...EventCard_event
              ...EventRendererEditEventForm_event
            }
          }
        }
      `,
      variables: {
        input: { ...changes, avatarFile: null, coverPhotoUrl: '' },
      },
      uploadables: buildSingleUploadable(avatarFile, 'input.avatarFile'),
      rejectWith: 'error',
    }),
}
