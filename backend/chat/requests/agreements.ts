import { GraphQLErrorCode } from '../../../src/core/graphql/GraphQLErrorCode'
import { findUser } from '../../accounts/accounts'
import type { Person } from '../../accounts/people'
import { requireUser } from '../../accounts/requireUser'
import { selfOnly } from '../../accounts/selfOnly'
import { ByPerson } from '../../ByPerson'
import { Refusal } from '../../graphql/Refusal'
import type { Context, Subject } from '../../subject'
import { hasBlocked } from '../../users/blocks/hasBlocked'
import type { Channel } from '../chat'
import { acceptConversation, openConversation } from '../openConversation'
import { publishConversation } from '../publishConversation'
import { countAllUnread, getRequests } from '../unread'

interface Agreements {
  /** Whether people who aren't friends may write. */
  isMessageRequestAllowed: boolean
  /** Which guidelines the person has agreed to. */
  acceptedDisclaimers: { DM: boolean; groupDM: boolean }
}

const describeRequest = (channel: Channel) => ({ id: `request-${channel.id}`, channel, status: 'pending' })

/** Undefined for a request that was answered before: the answer may arrive twice. */
const findRequest = (context: Context, requestId: string): Channel | undefined =>
  getRequests(context.data, requireUser(context).id).find(
    (channel) => describeRequest(channel).id === requestId,
  )

/** Conversations that strangers would like to begin. */
export const agreements: Subject<ByPerson<Agreements>> = {
  createData: () =>
    new ByPerson<Agreements>(
      () => ({ isMessageRequestAllowed: true, acceptedDisclaimers: { DM: true, groupDM: true } }),
      {
        farid: { isMessageRequestAllowed: false },
        theo: { acceptedDisclaimers: { DM: false, groupDM: false } },
      },
    ),
  fields: {
    Mutation: {
      createMessageRequest(_source, { input: { recipientId } }, context) {
        const me = requireUser(context)
        const { accounts, agreements } = context.data
        if (!findUser(accounts, recipientId)) throw new Refusal('There is nobody to write to')
        const isBlocked = hasBlocked(context.data, recipientId, me.id)
        if (isBlocked || !agreements.get(recipientId).isMessageRequestAllowed) {
          throw new Refusal('This player takes no messages from strangers', {
            code: GraphQLErrorCode.NOT_ACCEPTING_MESSAGE_REQUESTS,
          })
        }
        return { messageRequest: describeRequest(openConversation(context.data, [me.id, recipientId])) }
      },
      acceptMessageRequest(_source, { input }, context) {
        const me = requireUser(context)
        const channel = findRequest(context, input.messageRequestId)
        if (channel) acceptConversation(context.data, channel, me.id)
        return { me }
      },
      declineMessageRequest(_source, { input }, context) {
        const me = requireUser(context)
        const channel = findRequest(context, input.messageRequestId)
        if (channel?.isGroup) channel.memberIds = channel.memberIds.filter((id) => id !== me.id)
        if (channel) {
          channel.requests = { ...channel.requests, [me.id]: 'declined' }
          publishConversation(context.data, channel, 'removed', [me.id])
        }
        return { ...countAllUnread(context.data, me), me }
      },
      updateMessageRequestAllowed(_source, { input: { isAllowed } }, context) {
        const me = requireUser(context)
        context.data.agreements.get(me.id).isMessageRequestAllowed = isAllowed
        return { success: true, me }
      },
      updateAcceptedDisclaimers(_source, { input }, context) {
        const me = requireUser(context)
        const mine = context.data.agreements.get(me.id)
        const { DM, groupDM } = mine.acceptedDisclaimers
        mine.acceptedDisclaimers = { DM: input.DM ?? DM, groupDM: input.groupDM ?? groupDM }
        return { me }
      },
    },
    User: {
      pendingMessageRequests: ({ id }: Person, _args, { data, caller }) =>
        caller?.id === id ? getRequests(data, id).map(describeRequest) : [],
      isMessageRequestAllowed: selfOnly(
        ({ id }, _args, { data }) => data.agreements.get(id).isMessageRequestAllowed,
      ),
      acceptedDisclaimers: selfOnly(({ id }, _args, { data }) => data.agreements.get(id).acceptedDisclaimers),
    },
  },
}
