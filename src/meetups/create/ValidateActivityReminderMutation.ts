import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { ValidateActivityReminderMutation as Mutation } from '@/__generated__/ValidateActivityReminderMutation.graphql'
import { mutate } from '@/core/graphql/mutate'
import { buildSingleUploadable } from '@/core/graphql/uploadables'

type Input = Omit<Mutation['variables']['input'], 'avatarFile' | 'coverPhotoUrl'>

/** Has the backend check the contents of a new meetup before the person goes to the next step. */
export const ValidateActivityReminderMutation = {
  /** Rejects with the whole error, whose codes say which contents were refused. */
  commit: (environment: Environment, input: Input, avatarFile: File | null) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation ValidateActivityReminderMutation($input: ValidateActivityReminderInput!) {
          validateActivityReminder(input: $input) {
            canCreateEvent
          }
        }
      `,
      variables: { input: { ...input, avatarFile: null, coverPhotoUrl: '' } },
      uploadables: buildSingleUploadable(avatarFile, 'input.avatarFile'),
      rejectWith: 'error',
    }),
}
