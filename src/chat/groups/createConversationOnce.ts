import { xor } from 'es-toolkit'
import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { createConversationOnce_Query } from '@/__generated__/createConversationOnce_Query.graphql'
import { createOnce } from '@/core/graphql/createOnce'
import { fetchData } from '@/core/graphql/fetchData'
import { CreateDMChannelMutation } from '../conversation/CreateDMChannelMutation'
import { findConversationList, insertFirst } from '../list/conversationList'

/** Reads whose list of conversations is loaded, and which ones are in it. */
function readList(environment: Environment) {
  let myId = ''
  let channelIds: string[] = []
  environment.commitUpdate((store) => {
    myId = store.getRoot().getLinkedRecord('me')!.getDataID()
    const edges = findConversationList(store)?.getLinkedRecords('edges') ?? []
    channelIds = edges.map((edge) => edge.getLinkedRecord('node')!.getDataID())
  })
  return { myId, channelIds }
}

const areSame = (ids: readonly string[], otherIds: readonly string[]) => xor(ids, otherIds).length === 0

/**
 * Returns a function that begins a conversation with some people and resolves to its id. After a failure, it can be
 * called again, even with other people.
 */
export function createConversationOnce(environment: Environment) {
  let before: ReturnType<typeof readList> | undefined

  const create = createOnce({
    async find(tries: readonly string[][], userIds) {
      const isTriedGroup = userIds.length > 1 && tries.some((earlier) => areSame(earlier, userIds))
      // Between two people there is only one conversation, which the backend finds by itself.
      if (!isTriedGroup) return
      const { me } = await fetchData<createConversationOnce_Query>(
        environment,
        graphql`
          query createConversationOnce_Query {
            me {
              dmChannelsConnection(first: 20) {
                edges {
                  node {
                    ...DmConnectionLoader_channel @relay(mask: false)
                  }
                }
              }
            }
          }
        `,
        {},
      )
      const found = me?.dmChannelsConnection?.edges.find(({ node: { id, members } }) => {
        const memberIds = members.map((member) => member.id)
        return !before!.channelIds.includes(id) && areSame(memberIds, userIds)
      })
      if (found) environment.commitUpdate((store) => insertFirst(store, found.node.id))
      return found?.node.id
    },
    async create(userIds) {
      before ??= readList(environment)
      const created = await CreateDMChannelMutation.commit(environment, {
        currentUserId: before.myId,
        userIds,
      })
      if (!created?.channel) throw new Error('There is no conversation')
      return created.channel.id
    },
    update: async (channelId) => channelId,
  })
  let latest: Promise<unknown> = Promise.resolve()
  return (userIds: string[]): Promise<string> => {
    // The next try has to wait for the one before, to find out what came of it.
    const next = latest.then(() => create(userIds))
    latest = next.catch(() => {})
    return next
  }
}
