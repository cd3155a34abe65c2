import { omit } from 'es-toolkit'
import { GraphQLErrorCode } from '../../../src/core/graphql/GraphQLErrorCode'
import { findUser } from '../../accounts/accounts'
import { requireUser } from '../../accounts/requireUser'
import { Refusal } from '../../graphql/Refusal'
import { savePicture } from '../../images/images'
import { isInappropriate } from '../../isInappropriate'
import { endLostShares } from '../../location/sharing/sharing'
import type { Context, Subject } from '../../subject'
import { hasBlocked } from '../../users/blocks/hasBlocked'
import type { Channel } from '../chat'
import { getJoinedChannel } from '../getWritableChannel'
import { findStrangers, findUnwilling, openConversation } from '../openConversation'
import { publishConversation } from '../publishConversation'

/** The most people in one conversation. */
const MAX_MEMBERS = 10

/** Throws unless the caller can talk to all of these people, and there is room for them beside the present members. */
function checkPeople(context: Context, userIds: readonly string[], memberIds: readonly string[]): void {
  const { id: myId } = requireUser(context)
  const canHear = (id: string) => findUser(context.data.accounts, id) && !hasBlocked(context.data, id, myId)
  if (!userIds.length || !userIds.every(canHear)) throw new Refusal('There is nobody to write to')
  if (findUnwilling(context.data, myId, userIds).length) {
    throw new Refusal('Somebody takes no messages from strangers', {
      code: GraphQLErrorCode.NOT_ACCEPTING_MESSAGE_REQUESTS,
    })
  }
  if (new Set([...memberIds, ...userIds]).size > MAX_MEMBERS) {
    throw new Refusal('A conversation has no room for so many', { code: GraphQLErrorCode.MAX_DM_USERS })
  }
}

function getGroup(context: Context, id: string): Channel {
  const channel = getJoinedChannel(context, id)
  if (!channel.isGroup) throw new Refusal('This is no group')
  return channel
}

function checkName(name: string): void {
  if (name.length < 3 || name.length > 30) {
    throw new Refusal('A group name has 3 to 30 characters', {
      code: GraphQLErrorCode.INVALID_GROUP_NAME,
      display: true,
    })
  }
  if (isInappropriate(name)) {
    throw new Refusal('This name is refused', { code: GraphQLErrorCode.INAPPROPRIATE_CONTENT_NAME })
  }
}

/** The made-up moderation recognises bad pictures by a word inside the file. */
async function checkPhoto(photo: File): Promise<void> {
  if (Buffer.from(await photo.arrayBuffer()).includes('inappropriate')) {
    throw new Refusal('This photo is refused', { code: GraphQLErrorCode.INAPPROPRIATE_PHOTO })
  }
}

/** How people begin conversations and change groups. */
export const groups: Subject<null> = {
  createData: () => null,
  fields: {
    Mutation: {
      createDMChannel(_source, { input: { userIds } }, context) {
        const me = requireUser(context)
        checkPeople(context, userIds, [me.id])
        return { channel: openConversation(context.data, [...new Set([me.id, ...userIds])]), me }
      },
      addDMChannelMember(_source, { input: { channelId, userIds } }, context) {
        const channel = getGroup(context, channelId)
        checkPeople(context, userIds, channel.memberIds)
        const newIds = userIds.filter((id) => !channel.memberIds.includes(id))
        const formerIds = channel.memberIds
        channel.memberIds = [...formerIds, ...newIds]
        // Some may have declined it before.
        channel.requests = omit(channel.requests ?? {}, newIds)
        for (const id of findStrangers(context.data, requireUser(context).id, newIds))
          channel.requests[id] = 'pending'
        publishConversation(context.data, channel, 'changed', formerIds)
        publishConversation(context.data, channel, 'added', newIds)
        return { channel }
      },
      leaveGroupDMChannel(_source, { input: { channelId } }, context) {
        const me = requireUser(context)
        const channel = context.data.chat.channels.find(({ id, isGroup }) => id === channelId && isGroup)
        if (!channel) throw new Refusal('There is no such group')
        // If the response was lost and the app asks again, the person has left already.
        if (channel.memberIds.includes(me.id)) {
          channel.memberIds = channel.memberIds.filter((id) => id !== me.id)
          delete channel.requests?.[me.id]
          endLostShares(context.data)
          publishConversation(context.data, channel, 'removed', [me.id])
          publishConversation(context.data, channel, 'changed')
        }
        return { removedChannelId: channel.id, me }
      },
      async updateDMChannel(_source, { input }, context) {
        const channel = getGroup(context, input.channelId)
        const name = input.newName.trim()
        if (name !== channel.name) checkName(name)
        if (input.avatarFile) await checkPhoto(input.avatarFile)
        if (input.updatePhoto) {
          channel.photoId = input.avatarFile ? await savePicture(context.data.images, input.avatarFile) : null
        }
        channel.name = name
        publishConversation(context.data, channel, 'changed')
        return { channel }
      },
    },
  },
}
