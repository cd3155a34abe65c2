import { PushJsonAction } from '../../../src/core/realtime/PushJsonAction'
import { findUser } from '../../accounts/accounts'
import type { Person } from '../../accounts/people'
import { requireUser } from '../../accounts/requireUser'
import { Refusal } from '../../graphql/Refusal'
import type { Subject } from '../../subject'
import type { BackendData } from '../../subjects'
import { createTopic } from '../topicsOfChannel'
import { findOpenPlaceChat, toChannel } from './findPlaceChat'
import type { PlaceChat } from './PlaceChat'
import { getPlaceChannelId } from './placeChannelId'

interface Presence {
  chat: PlaceChat
  /** Removes the person once they have been silent for too long. */
  timer: ReturnType<typeof setTimeout>
}

interface PlaceChats {
  /** The chats that people's apps have joined; null after they have left. Other made-up people stay where they are. */
  present: Map<string, Presence | null>
  silenceMs: number
}

/** People who leave for a moment, or have no network, still find what they have written. */
const LONG_EMPTY_MS = 10 * 60_000

export const topicOfPlaceChat = ({ id }: Pick<PlaceChat, 'id'>): string => createTopic('place', id)

function publish(data: BackendData, chat: PlaceChat, userId: string, updateType: 'added' | 'removed'): void {
  data.realtime.publish(topicOfPlaceChat(chat), PushJsonAction.UPDATE_EPHEMERAL_CHAT_MEMBERS, {
    channelId: chat.id,
    userId,
    name: findUser(data.accounts, userId)?.displayName ?? '',
    updateType,
  })
}

export function leavePlaceChat(data: BackendData, personId: string): void {
  const { present } = data.placeChats
  const { chat, timer } = present.get(personId) ?? {}
  if (!chat) return
  clearTimeout(timer)
  present.set(personId, null)
  chat.memberIds = chat.memberIds.filter((id) => id !== personId)
  if (!chat.memberIds.length) chat.emptiedAt = Date.now()
  publish(data, chat, personId, 'removed')
}

/** Notes that the person is there. They are removed after some time without a sign of them. */
function notePresence(data: BackendData, personId: string, chat: PlaceChat): void {
  const { present, silenceMs } = data.placeChats
  clearTimeout(present.get(personId)?.timer)
  const timer = setTimeout(() => leavePlaceChat(data, personId), silenceMs)
  timer.unref?.()
  present.set(personId, { chat, timer })
}

export function joinPlaceChat(data: BackendData, personId: string, chat: PlaceChat): void {
  if (data.placeChats.present.get(personId)?.chat !== chat) leavePlaceChat(data, personId)
  const isEmpty = !chat.memberIds.length
  if (isEmpty && Date.now() - chat.emptiedAt > LONG_EMPTY_MS) chat.clearedAt = Date.now()
  const isNew = !chat.memberIds.includes(personId)
  if (isNew) chat.memberIds = [...chat.memberIds, personId]
  notePresence(data, personId, chat)
  if (isNew) publish(data, chat, personId, 'added')
}

/** Chats between people who are at the same place. */
export const placeChats: Subject<PlaceChats> = {
  createData: () => ({ present: new Map(), silenceMs: 5 * 60_000 }),
  fields: {
    Query: {
      ephemeralChat: (_source, { input }, context) => findOpenPlaceChat(context, input),
    },
    Mutation: {
      joinEphemeralChat(_source, { input }, context) {
        const me = requireUser(context)
        const chat = findOpenPlaceChat(context, input)
        if (!chat) throw new Refusal('Nobody talks there')
        joinPlaceChat(context.data, me.id, chat)
        return { me, ephemeralChat: chat }
      },
      leaveEphemeralChat(_source, _args, context) {
        const me = requireUser(context)
        leavePlaceChat(context.data, me.id)
        return { me, success: true }
      },
      ephemeralChatHeartbeat(_source, _args, context) {
        const me = requireUser(context)
        const chat = context.data.placeChats.present.get(me.id)?.chat
        if (chat) notePresence(context.data, me.id, chat)
        return { success: chat !== undefined }
      },
    },
    User: {
      currentEphemeralChat: ({ id }: Person, _args, { data, caller }) =>
        caller?.id === id ? (data.placeChats.present.get(id)?.chat ?? null) : null,
    },
    EphemeralChat: {
      channelId: getPlaceChannelId,
      channel: toChannel,
      members: ({ id: chatId, memberIds }: PlaceChat, _args, { data }) => {
        const { present } = data.placeChats
        const isHere = (id: string) => !present.has(id) || present.get(id)?.chat.id === chatId
        return memberIds.filter(isHere).flatMap((id) => findUser(data.accounts, id) ?? [])
      },
      topicId: topicOfPlaceChat,
      lastClearTime: ({ clearedAt }: PlaceChat) => clearedAt && new Date(clearedAt).toISOString(),
    },
  },
}
