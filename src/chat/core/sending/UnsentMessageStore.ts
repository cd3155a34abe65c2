import { BaseStorage } from '@/core/storage/BaseStorage'
import { getBackendNow } from '@/core/time/getBackendNow'
import { TimeMs } from '@/core/time/TimeMs'
import type { ChatMessage } from '../message/ChatMessage'
import { unsentPictures } from './unsentPictures'

interface UnsentMessage {
  channelId: string
  message: ChatMessage
}

/** Whether the message is so old that it may mislead others, such as "I'm on my way". Its author decides about it. */
export const isOutdated = ({ sentAt }: ChatMessage): boolean => getBackendNow() - sentAt > TimeMs.DAY

class UnsentMessageStorage extends BaseStorage<Record<string, UnsentMessage>> {
  /** Pictures are too large for this storage, so they are kept in another. */
  keep(channelId: string, message: ChatMessage): void {
    if (message.attachments.length && !this.get(message.id)) void unsentPictures.keep(message)
    const attachments = message.attachments.map(({ type }) => ({ type, url: '' }))
    this.set(message.id, { channelId, message: { ...message, attachments } })
  }

  forget(id: string): void {
    const unsent = this.get(id)
    if (!unsent) return
    this.remove(id)
    if (unsent.message.attachments.length) void unsentPictures.forget(id)
  }

  /** Resolves when the pictures are gone, too. A page that closes earlier would leave them on the device. */
  forgetAll(senderId: string): Promise<unknown> {
    const ids = Object.entries({ ...this.getStore() })
      .filter(([, unsent]) => unsent?.message.sender.id === senderId)
      .map(([id]) => id)
    for (const id of ids) this.remove(id)
    return Promise.all([unsentPictures.forgetDrafts(senderId), ...ids.map(unsentPictures.forget)])
  }

  /** In the order in which they were written. They are copies, because sending a message may freeze it. */
  find(channelId: string, senderId: string): ChatMessage[] {
    return Object.values(this.getStore() ?? {}).flatMap((unsent) =>
      unsent?.channelId === channelId && unsent.message.sender.id === senderId
        ? structuredClone(unsent.message)
        : [],
    )
  }
}

/**
 * Keeps what people have written, in all conversations, until it has arrived: the app may be closed or the session may
 * end first. Only the person who wrote a message gets it back.
 */
export const UnsentMessageStore = new UnsentMessageStorage('UnsentMessageStore')
