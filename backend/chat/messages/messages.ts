import { isPlainObject } from 'es-toolkit'
import { GraphQLErrorCode } from '../../../src/core/graphql/GraphQLErrorCode'
import { PushJsonAction } from '../../../src/core/realtime/PushJsonAction'
import { findUser } from '../../accounts/accounts'
import type { Person } from '../../accounts/people'
import { signedIn } from '../../accounts/signedIn'
import { getClubPermissions } from '../../clubs/Club'
import { Refusal } from '../../graphql/Refusal'
import { pictureUrl } from '../../images/images'
import type { Context, Subject } from '../../subject'
import type { Channel } from '../chat'
import { getMyChannel } from '../getMyChannel'
import { topicsOfChannel } from '../topicsOfChannel'
import { ChatLog } from './ChatLog'
import { describeSender } from './describeMessage'
import { postMessage } from './postMessage'
import { type StoredMessage, type WrittenMessage, writeMessage } from './StoredMessage'

const MAX_LENGTH = 2000
const MAX_FILES = 3
const MAX_PINS = 50

export function getMessage(context: Context, channelId: string, id: string): StoredMessage {
  const message = context.data.messages
    .get(getMyChannel(context, channelId).id)
    .find(({ messageId }) => messageId === id)
  if (!message) throw new Refusal('There is no such message')
  return message
}

/** Takes of a message that somebody's client has made what the client may decide. */
function readPayload(payload: unknown): WrittenMessage {
  const { id, version, messageType, content, metadata, sentAt } = Object(payload)
  const isText = [id, version, messageType, content].every((part) => typeof part === 'string')
  if (!isText || !id || !isPlainObject(metadata)) throw new Refusal('This is no message')
  if (messageType !== 'markdown' && messageType !== 'canned') throw new Refusal('Nobody can write this')
  if (content.trim().length > MAX_LENGTH) throw new Refusal('The message is too long')
  return writeMessage(content, { id, version, messageType, metadata, sentAt: Number(sentAt) || Date.now() })
}

/** Some devices send a message again when the answer is lost. */
function findSent(context: Context, channelId: string, senderId: string, id: string) {
  const known = context.data.messages.get(channelId).findLast((message) => message.id === id)
  if (known && known.senderId !== senderId) throw new Refusal('This id belongs to another message')
  return known
}

/** Whoever may moderate a text channel. In conversations, nobody does. */
const isModerator = ({ club }: Channel, { id, isSuperAdmin }: Person) =>
  Boolean(club) && (isSuperAdmin || getClubPermissions(club!, id).includes('MODERATE_CHAT'))

const toWrapper = (channelId: string) => (message: StoredMessage) => ({ message, channelId })
type Wrapper = ReturnType<ReturnType<typeof toWrapper>>

/** What people write to each other. */
export const messages: Subject<ChatLog> = {
  createData: () => new ChatLog(),
  fields: {
    Query: {
      messagesFromHistoryV2(_source, { input }, context) {
        const { id } = getMyChannel(context, input.channelId)
        const all = context.data.messages.get(id)
        const { before, after, count } = input
        const isBefore = (limit: string) => (message: StoredMessage) =>
          BigInt(message.messageId) <= BigInt(limit)
        const end = before ? all.findLastIndex(isBefore(before)) + 1 : all.length
        const start = after ? all.findLastIndex(isBefore(after)) + 1 : Math.max(0, end - count)
        const page = after ? all.slice(start, start + count) : all.slice(start, end)
        return { messages: page.map(toWrapper(id)) }
      },
      pinnedMessagesInChannel(_source, { input }, context) {
        const { id } = getMyChannel(context, input.channelId)
        const pinned = context.data.messages.get(id).filter(({ pinnedById }) => pinnedById)
        return { messages: pinned.toReversed().map(toWrapper(id)) }
      },
    },
    Mutation: {
      async sendDirectMessage(_source, { input }, context) {
        const me = signedIn(context)
        const { id: channelId } = getMyChannel(context, input.channelId)
        const written = readPayload(input.payload)
        const files = (input.files ?? []).map(({ file }) => file as File)
        if (files.length > MAX_FILES) throw new Refusal('A message has three pictures at most')
        if (!files.length && !written.content.trim() && written.messageType === 'markdown')
          throw new Refusal('The message is empty')
        written.attachments = await Promise.all(files.map((file) => saveAttachment(context, file)))
        // Only now: while the pictures were stored, the same message may have come once more.
        const sent = findSent(context, channelId, me.id, written.id)
        if (sent) return { chatv2MessageId: sent.messageId }
        return { chatv2MessageId: postMessage(context, channelId, me.id, written).messageId }
      },
      sendStickerMessage(_source, { input }, context) {
        const me = signedIn(context)
        const { id: channelId } = getMyChannel(context, input.channelId)
        const sticker = createStickers(context).find(({ id }) => id === input.stickerId)
        if (!sticker) throw new Refusal('There is no such sticker')
        const sent = findSent(context, channelId, me.id, input.clientId)
        if (sent) return { chatv2MessageId: sent.messageId }
        const written = writeMessage('', {
          id: input.clientId,
          messageType: 'sticker',
          metadata: { stickerName: sticker.name, stickerUrl: sticker.url },
        })
        const { messageId } = postMessage(context, channelId, me.id, written)
        return { chatv2MessageId: messageId }
      },
      editMessage(_source, { input }, context) {
        const me = signedIn(context)
        const message = getMessage(context, input.channelId, input.chatv2MessageId)
        if (message.senderId !== me.id) throw new Refusal('Only its author can change a message')
        const { content, markdown } = input
        if (!content.trim() || content.trim().length > MAX_LENGTH)
          throw new Refusal('The message is empty or too long')
        const describeUser = (id: string) => {
          const user = findUser(context.data.accounts, id)
          return user ? [{ id, username: user.username, displayName: user.displayName }] : []
        }
        const known = (message.metadata.hashtags ?? []) as { id: string }[]
        const metadata = {
          markdown,
          mentions: input.mentionedUserIds.flatMap(describeUser),
          hashtags: known.filter(({ id }) => input.hashtagChannelIds.includes(id)),
        }
        Object.assign(message, { content, metadata, hasBeenEdited: true })
        const updatedMessage = { id: message.id, content, metadata }
        context.data.realtime.publish(
          topicsOfChannel(input.channelId).topicId,
          PushJsonAction.EDIT_MESSAGE,
          // The topic's readers leave out what the metadata lacks.
          { editedChatv2MessageId: message.messageId, updatedMessage: updatedMessage as never },
        )
        return {
          success: true,
          partialChatMessage: { ...updatedMessage, chatv2MessageId: message.messageId },
        }
      },
      deleteMessage(_source, { input }, context) {
        const me = signedIn(context)
        const channel = getMyChannel(context, input.channelId)
        const message = getMessage(context, channel.id, input.chatv2MessageId)
        const isAllowed = message.senderId === me.id || isModerator(channel, me)
        if (!isAllowed) throw new Refusal('Only its author can delete a message')
        if (context.data.chat.byPerson.get(me.id).hasLegalHold)
          throw new Refusal('Your messages have to be kept')
        context.data.messages.remove(channel.id, message)
        const deletedChatv2MessageId = message.messageId
        context.data.realtime.publish(topicsOfChannel(channel.id).topicId, PushJsonAction.DELETE_MESSAGE, {
          deletedChatv2MessageId,
        })
        return { chatv2MessageId: deletedChatv2MessageId }
      },
      pinMessage(_source, { input }, context) {
        const me = signedIn(context)
        const message = getMessage(context, input.channelId, input.messageId)
        const pinned = context.data.messages.get(input.channelId).filter(({ pinnedById }) => pinnedById)
        if (!message.pinnedById && pinned.length >= MAX_PINS) {
          throw new Refusal('There are too many pinned messages', {
            code: GraphQLErrorCode.TOO_MANY_PINNED_MESSAGES,
          })
        }
        message.pinnedById = me.id
        context.data.realtime.publish(topicsOfChannel(input.channelId).topicId, PushJsonAction.PIN_MESSAGE, {
          chatv2MessageId: message.messageId,
          pinnedByUser: { id: me.id, username: me.displayName },
        })
        return { success: true }
      },
      unpinMessage(_source, { input }, context) {
        const message = getMessage(context, input.channelId, input.messageId)
        message.pinnedById = null
        context.data.realtime.publish(
          topicsOfChannel(input.channelId).topicId,
          PushJsonAction.UNPIN_MESSAGE,
          { chatv2MessageId: message.messageId },
        )
        return { success: true }
      },
      reportChatv2Message(_source, { input }, context) {
        const message = getMessage(context, input.channelId, input.chatv2MessageId)
        return { success: message.senderId !== signedIn(context).id }
      },
    },
    QuillmarMessageWrapper: {
      messageId: ({ message }: Wrapper) => message.messageId,
      hasBeenEdited: ({ message }: Wrapper) => message.hasBeenEdited,
      moderationStatus: ({ message }: Wrapper) => message.moderationStatus,
      isPinned: ({ message }: Wrapper) => Boolean(message.pinnedById),
      pinnedByUser: ({ message }: Wrapper, _args, { data }) =>
        message.pinnedById && findUser(data.accounts, message.pinnedById),
    },
    QuillmarMessage: {
      sender: (message: StoredMessage, _args, context) => describeSender(context, message),
      reactions: ({ reactions = new Map() }: StoredMessage, _args, { caller }) =>
        [...reactions].map(([name, people]: [string, string[]]) => ({
          emoji: { name },
          count: people.length,
          me: people.includes(caller?.id ?? ''),
        })),
    },
    User: {
      stickers: (_person: Person, _args, context) => createStickers(context),
      hasLegalHold: ({ id }: Person, _args, { data }) => data.chat.byPerson.get(id).hasLegalHold,
    },
  },
}

/** The drawings of creatures, in two collections. */
const createStickers = (context: Context) =>
  [
    { fromCollection: 'Morlets', game: 'MRL', names: ['Sunny', 'Sleepy', 'Hungry', 'Proud'] },
    { fromCollection: 'Good_Times', game: '', names: ['Hello', 'Thanks', 'Well done'] },
  ].flatMap(({ fromCollection, game, names }) =>
    names.map((name) => ({
      id: `sticker-${name.toLowerCase().replace(' ', '-')}`,
      name,
      url: pictureUrl(context, `creatures/${encodeURIComponent(name)}`),
      fromCollection,
      collectionUrl: pictureUrl(context, `creatures/${fromCollection.toLowerCase()}`),
      game,
    })),
  )
