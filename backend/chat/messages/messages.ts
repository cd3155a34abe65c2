import { GraphQLErrorCode } from '../../../src/core/graphql/GraphQLErrorCode'
import { PushJsonAction } from '../../../src/core/realtime/PushJsonAction'
import { RAID_LOBBY_QUICK_MESSAGE_KEYS } from '../../../src/raids/quick-messages/RaidLobbyQuickMessage'
import type { SendChatMessageInput } from '../../__generated__/arguments'
import { findUser } from '../../accounts/accounts'
import type { Person } from '../../accounts/people'
import { requireUser } from '../../accounts/requireUser'
import { selfOnly } from '../../accounts/selfOnly'
import { getClubPermissions } from '../../clubs/Club'
import { Refusal } from '../../graphql/Refusal'
import type { Context, Subject } from '../../subject'
import type { Channel } from '../chat'
import { getMyChannel } from '../getMyChannel'
import { getWritableChannel } from '../getWritableChannel'
import { publishUnread } from '../publishConversation'
import { topicsOfChannel } from '../topicsOfChannel'
import { forgetMentionsIn } from '../unread'
import { ChatLog, countUntil } from './ChatLog'
import { changeText } from './changeText'
import { createStickers } from './createStickers'
import { describePictures, describeSender } from './describeMessage'
import { getMessage } from './getMessage'
import { postMessage } from './postMessage'
import { postOnce } from './postOnce'
import { readPayload, refuseLongText } from './readPayload'
import { type StoredMessage, writeMessage } from './StoredMessage'
import { saveAttachment } from './saveAttachment'

const MAX_FILES = 3
const MAX_PINS = 50

async function send(context: Context, input: SendChatMessageInput) {
  const channel = getWritableChannel(context, input.channelId)
  const written = readPayload(context, input.payload)
  const files = (input.files ?? []).flatMap(({ file }) => file ?? [])
  if (files.length > MAX_FILES) throw new Refusal('A message has three pictures at most')
  if (written.messageType === 'markdown' && !written.content.trim() && !files.length)
    throw new Refusal('The message is empty')
  written.attachments = await Promise.all(files.map((file) => saveAttachment(context, file)))
  return { chatv2MessageId: postOnce(context, channel, written).messageId }
}

/** Whether a person has a special permission in a text channel. In conversations, everybody has the same rights. */
const hasPermission = ({ club }: Channel, { id, isSuperAdmin }: Person, permission: string) =>
  Boolean(club) && (isSuperAdmin || getClubPermissions(club!, id).includes(permission))

/** A message that the caller can pin, with its channel. */
function getPinnable(context: Context, { channelId, messageId }: { channelId: string; messageId: string }) {
  const channel = getMyChannel(context, channelId)
  if (channel.club && !hasPermission(channel, requireUser(context), 'MANAGE_CHANNELS'))
    throw new Refusal('Only those who manage the channels can pin messages there')
  return { channel, message: getMessage(context, channelId, messageId) }
}

/** What people write to each other. */
export const messages: Subject<ChatLog> = {
  createData: () => new ChatLog(),
  fields: {
    Query: {
      messagesFromHistoryV2(_source, { input: { channelId, count, before, after } }, context) {
        const all = context.data.messages.get(getMyChannel(context, channelId).id)
        if (after) {
          const start = countUntil(all, after)
          return { messages: all.slice(start, start + count) }
        }
        const end = before ? countUntil(all, before) : all.length
        return { messages: all.slice(Math.max(0, end - count), end) }
      },
      pinnedMessagesInChannel(_source, { input }, context) {
        const { id } = getMyChannel(context, input.channelId)
        const pinned = context.data.messages.get(id).filter(({ pinnedById }) => pinnedById)
        return { messages: pinned.toReversed() }
      },
    },
    Mutation: {
      sendDirectMessage: (_source, { input }, context) => send(context, input),
      sendChatMessage: (_source, { input }, context) => send(context, input),
      sendEphemeralChatMessage: (_source, { input }, context) => send(context, input),
      sendStickerMessage(_source, { input }, context) {
        const channel = getWritableChannel(context, input.channelId)
        const sticker = createStickers(context).find(({ id }) => id === input.stickerId)
        if (!sticker) throw new Refusal('There is no such sticker')
        const metadata = { stickerName: sticker.name, stickerUrl: sticker.url }
        const written = writeMessage('', { id: input.clientId, messageType: 'sticker', metadata })
        return { chatv2MessageId: postOnce(context, channel, written).messageId }
      },
      sendRaidLobbyChatMessage(_source, { input: { clientId, channelId, cannedText } }, context) {
        const channel = getWritableChannel(context, channelId, true)
        if (!Object.hasOwn(RAID_LOBBY_QUICK_MESSAGE_KEYS, cannedText))
          throw new Refusal('Nobody has this text ready')
        const metadata = { cannedTextKey: cannedText }
        const written = writeMessage('', { id: clientId, messageType: 'canned', metadata })
        return { chatv2MessageId: postOnce(context, channel, written).messageId }
      },
      editMessage(_source, { input }, context) {
        getWritableChannel(context, input.channelId)
        const message = getMessage(context, input.channelId, input.chatv2MessageId)
        if (message.senderId !== requireUser(context).id)
          throw new Refusal('Only its author can change a message')
        if (message.messageType !== 'markdown' || !input.content.trim())
          throw new Refusal('There is no text to change')
        refuseLongText(input.content, input.markdown)
        const changed = changeText(context.data, input.channelId, message, input)
        return { success: true, partialChatMessage: { ...changed, chatv2MessageId: message.messageId } }
      },
      deleteMessage(_source, { input }, context) {
        const me = requireUser(context)
        const channel = getMyChannel(context, input.channelId)
        const { chat, messages, realtime } = context.data
        // If the response was lost and the app asks again, the message is deleted already.
        const deleted = messages.findDeleted(input.chatv2MessageId)
        const message = deleted ?? getMessage(context, channel.id, input.chatv2MessageId)
        if (message.senderId !== me.id && !hasPermission(channel, me, 'MODERATE_CHAT'))
          throw new Refusal('Only its author can delete a message')
        const deletedChatv2MessageId = message.messageId
        if (deleted) return { chatv2MessageId: deletedChatv2MessageId }
        if (chat.byPerson.get(me.id).hasLegalHold) throw new Refusal('Your messages have to be kept')
        messages.remove(channel.id, message)
        const { topicId } = topicsOfChannel(channel.id)
        realtime.publish(topicId, PushJsonAction.DELETE_MESSAGE, { deletedChatv2MessageId })
        // It must not count as unread any more, or people would look for it.
        if (chat.channels.includes(channel)) publishUnread(context.data, channel)
        else forgetMentionsIn(context.data, channel.id, message)
        return { chatv2MessageId: deletedChatv2MessageId }
      },
      pinMessage(_source, { input }, context) {
        const me = requireUser(context)
        const { channel, message } = getPinnable(context, input)
        if (message.pinnedById) return { success: true }
        const { messages, realtime } = context.data
        if (messages.get(channel.id).filter(({ pinnedById }) => pinnedById).length >= MAX_PINS) {
          throw new Refusal('There are too many pinned messages', {
            code: GraphQLErrorCode.TOO_MANY_PINNED_MESSAGES,
          })
        }
        message.pinnedById = me.id
        realtime.publish(topicsOfChannel(channel.id).topicId, PushJsonAction.PIN_MESSAGE, {
          chatv2MessageId: message.messageId,
          pinnedByUser: { id: me.id, username: me.displayName },
        })
        const metadata = { userActionData: { pinnedMessageId: message.messageId } }
        postMessage(context, channel.id, me.id, writeMessage('', { messageType: 'user-action', metadata }))
        return { success: true }
      },
      unpinMessage(_source, { input }, context) {
        const { channel, message } = getPinnable(context, input)
        message.pinnedById = null
        context.data.realtime.publish(topicsOfChannel(channel.id).topicId, PushJsonAction.UNPIN_MESSAGE, {
          chatv2MessageId: message.messageId,
        })
        return { success: true }
      },
      reportChatv2Message(_source, { input }, context) {
        const message = getMessage(context, input.channelId, input.chatv2MessageId)
        return { success: message.senderId !== requireUser(context).id }
      },
    },
    QuillmarMessageWrapper: {
      message: (message: StoredMessage) => message,
      isPinned: ({ pinnedById }: StoredMessage) => pinnedById !== null,
      pinnedByUser: ({ pinnedById }: StoredMessage, _args, { data }) => findUser(data.accounts, pinnedById),
    },
    QuillmarMessage: {
      sender: (message: StoredMessage, _args, context) => describeSender(context, message),
      attachments: (message: StoredMessage, _args, context) => describePictures(context, message).attachments,
      metadata: (message: StoredMessage, _args, context) => describePictures(context, message).metadata,
      reactions: ({ reactions }: StoredMessage, _args, { caller }) =>
        [...reactions].map(([name, people]) => ({
          emoji: { name },
          count: people.length,
          me: people.includes(caller?.id ?? ''),
        })),
    },
    User: {
      stickers: (_person: Person, _args, context) => createStickers(context),
      hasLegalHold: selfOnly(({ id }, _args, { data }) => data.chat.byPerson.get(id).hasLegalHold),
    },
  },
}
