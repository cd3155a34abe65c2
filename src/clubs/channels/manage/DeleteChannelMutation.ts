import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { DeleteChannelMutation as Mutation } from '@/__generated__/DeleteChannelMutation.graphql'
import { mutate } from '@/core/graphql/mutate'
import { removeChannel } from '../removeChannel'
import { isChannelDeleted } from './isChannelDeleted'

const deletedHere = new Set<string>()

/** Whether this person has deleted the channel, or is just doing so. They need no notice that it is gone. */
export const isDeletedHere = (channelId: string): boolean => deletedHere.has(channelId)

export const DeleteChannelMutation = {
  /** Rejects with the whole error, whose code says why. */
  async commit(environment: Environment, clubId: string, channelId: string): Promise<void> {
    deletedHere.add(channelId)
    try {
      await mutate<Mutation>(environment, {
        mutation: graphql`
          mutation DeleteChannelMutation($input: DeleteChannelInput!) {
            deleteChannel(input: $input) {
              deletedChannelId
            }
          }
        `,
        variables: { input: { channelId } },
        rejectWith: 'error',
      })
    } catch (failure) {
      // Perhaps only the response was lost.
      if (!(await isChannelDeleted(environment, channelId))) {
        deletedHere.delete(channelId)
        throw failure
      }
    }
    removeChannel(environment, clubId, channelId)
  },
}
