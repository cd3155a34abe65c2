import { useEffect } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { UnsentMessageSender_Query } from '@/__generated__/UnsentMessageSender_Query.graphql'
import type { UnsentMessageSenderMembers_Query } from '@/__generated__/UnsentMessageSenderMembers_Query.graphql'
import { SendChatMessageMutation } from '@/clubs/channels/chat/SendChatMessageMutation'
import { fetchData } from '@/core/graphql/fetchData'
import { getFailureKind } from '@/core/graphql/getFailureKind'
import { nextNetworkRecovery } from '@/core/http/networkRecoveries'
import { lastPerson } from '@/core/session/lastPerson'
import { delay } from '@/core/time/timeout'
import { dataUrlToFile } from '@/ui/uploads/dataUrlToFile'
import { isBlockedNow } from '@/users/blocked/isBlockedNow'
import { SendStickerMessageMutation } from '../core/composer/buttons/stickers/SendStickerMessageMutation'
import { ChatMessageType } from '../core/message/ChatMessageType'
import { endFormerPresence } from '../core/presence/reportPresence'
import { getSendQueue } from '../core/sending/SendQueue'
import { SLOW_MODE_MS } from '../core/sending/SLOW_MODE_MS'
import { isOutdated, UnsentMessageStore } from '../core/sending/UnsentMessageStore'
import { unsentPictures } from '../core/sending/unsentPictures'
import { uploadOnce } from '../core/sending/uploadOnce'
import { WithdrawnMessageStore } from '../core/sending/WithdrawnMessageStore'
import { ChannelType } from './ChannelType'
import { SendDirectMessageMutation } from './SendDirectMessageMutation'

/** The chat of a place is missing, since it only takes messages from people who are there. */
const MUTATIONS = new Map<
  string | undefined,
  typeof SendDirectMessageMutation | typeof SendChatMessageMutation
>([
  [ChannelType.TEXT, SendChatMessageMutation],
  [ChannelType.DM_ONE_ONE, SendDirectMessageMutation],
  [ChannelType.DM_GROUP, SendDirectMessageMutation],
])

/** Whether the person has blocked somebody in this conversation, perhaps since they wrote the message. */
async function hasBlockedMember(environment: Environment, channelId: string): Promise<boolean> {
  const { channel } = await fetchData<UnsentMessageSenderMembers_Query>(
    environment,
    graphql`
      query UnsentMessageSenderMembers_Query($channelId: ID!) {
        channel(id: $channelId) {
          members {
            id
          }
        }
      }
    `,
    { channelId },
  )
  return channel?.members.some(({ id }) => isBlockedNow(environment, id)) ?? false
}

async function send(environment: Environment, id: string): Promise<void> {
  const unsent = UnsentMessageStore.get(id)
  if (!unsent || isOutdated(unsent.message)) return
  const { channelId, message } = unsent
  const pictures = message.attachments.length ? await unsentPictures.find(id) : []
  if (!pictures) return
  const { me, channel } = await fetchData<UnsentMessageSender_Query>(
    environment,
    graphql`
      query UnsentMessageSender_Query($channelId: ID!) {
        me {
          id
          blockedUsers {
            id
          }
        }
        channel(id: $channelId) {
          type
          isSlowModeEnabled
        }
      }
    `,
    { channelId },
  )
  if (channel?.type === ChannelType.DM_ONE_ONE && (await hasBlockedMember(environment, channelId))) return
  // The one before it may have arrived just now.
  if (channel?.isSlowModeEnabled) await delay(SLOW_MODE_MS)
  const mutation = MUTATIONS.get(channel?.type)
  // In the meantime, its conversation may have been opened and have sent it.
  if (!mutation || me?.id !== message.sender.id || !UnsentMessageStore.get(id)) return
  const files = pictures.map(({ url, filename = '' }) => dataUrlToFile(url, filename))
  const { commit } = message.messageType === ChatMessageType.STICKER ? SendStickerMessageMutation : mutation
  await uploadOnce(id, async () => (await commit(environment, channelId, message, files))?.chatv2MessageId)
  UnsentMessageStore.forget(id)
}

/** Deletes what others may have received although its author deleted it before there was an answer. */
async function deleteWithdrawn(environment: Environment): Promise<void> {
  for (const withdrawn of Object.values({ ...WithdrawnMessageStore.getStore() })) {
    if (withdrawn?.message.sender.id !== lastPerson.getId()) continue
    const { ChatManager } = await import('../core/history/ChatManager')
    void new ChatManager(environment, { id: withdrawn.channelId }).withdraw(withdrawn.message)
  }
}

/** Resolves when the next message may be sent. */
async function deliver(environment: Environment, id: string): Promise<void> {
  let sending = Promise.resolve()
  const retry = async (failure: unknown) => {
    if (getFailureKind(failure) !== 'outOfReach') return
    await nextNetworkRecovery()
    await deliver(environment, id)
  }
  try {
    await getSendQueue(environment).add({ send: () => (sending = send(environment, id)) })
  } catch (failure) {
    if (getFailureKind(failure)) await retry(failure)
    // Where the signal is poor, the queue gives up before the request does. That holds up no other message.
    else void sending.catch(retry)
  }
}

async function sendAll(environment: Environment): Promise<void> {
  // Others who share the device send theirs when they come back.
  for (const [id, unsent] of Object.entries({ ...UnsentMessageStore.getStore() }))
    if (unsent?.message.sender.id === lastPerson.getId()) await deliver(environment, id)
}

/**
 * Sends what had not arrived when the app was closed, since people think that it has. What is refused, outdated, or was
 * meant for somebody who is blocked now waits until its conversation is opened, which shows it.
 */
export function UnsentMessageSender() {
  const environment = useRelayEnvironment()
  useEffect(() => {
    void endFormerPresence(environment)
    void deleteWithdrawn(environment)
    void sendAll(environment)
  }, [environment])
  return null
}
