import { BaseStorage } from '@/core/storage/BaseStorage'
import type { ChatMessage } from '../message/ChatMessage'
import { unsentPictures } from './unsentPictures'

interface UnsentMessage {
  channelId: string
  message: ChatMessage
}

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
  forgetAll(writerId: string): Promise<unknown> {
    const ids = this.findAll(writerId).map(({ message }) => message.id)
    for (const id of ids) this.remove(id)
    return Promise.all([unsentPictures.forgetDrafts(writerId), ...ids.map(unsentPictures.forget)])
  }

  /** In the order in which they were written. */
  findAll(writerId: string): UnsentMessage[] {
    return Object.values({ ...this.getStore() }).flatMap((unsent) =>
      unsent?.message.sender.id === writerId ? unsent : [],
    )
  }

  /** Without their pictures. They are copies, because sending a message may freeze it. */
  find(channelId: string, writerId: string): ChatMessage[] {
    const found = this.findAll(writerId).filter((unsent) => unsent.channelId === channelId)
    return found.map(({ message }) => structuredClone(message))
  }

  /** With their pictures. The `url` is empty for those that the device could not keep. */
  load(channelId: string, writerId: string): Promise<ChatMessage[]> {
    return Promise.all(
      this.find(channelId, writerId).map(async (message) => {
        const pictures = message.attachments.length > 0 && (await unsentPictures.find(message.id))
        return pictures ? { ...message, attachments: pictures } : message
      }),
    )
  }
}

/**
 * Keeps what people have written, in all conversations, until it has arrived: the app may be closed or the session may
 * end first. Only the person who wrote a message gets it back.
 */
export const UnsentMessageStore = new UnsentMessageStorage('UnsentMessageStore')
