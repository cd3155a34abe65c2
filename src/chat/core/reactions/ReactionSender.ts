import type { Environment } from 'relay-runtime'
import { hasEnded } from '@/core/graphql/createGraphQLEnvironment'
import { getFailureKind } from '@/core/graphql/getFailureKind'
import { nextNetworkRecovery } from '@/core/http/networkRecoveries'
import type { PushData, PushJsonAction } from '@/core/realtime/PushJsonAction'
import { logError } from '@/core/reporting/logError'
import type { ReactionAggregate } from '../message/ChatMessage'
import type { MessageStore } from '../store/MessageStore'
import { AddReactionMutation } from './AddReactionMutation'
import { applyOwnReaction, applyReaction } from './applyReaction'
import { RemoveReactionMutation } from './RemoveReactionMutation'

const getKey = (chatv2MessageId: string, emojiName: string) => `${chatv2MessageId} ${emojiName}`

/** Sends the person's own reactions in one conversation, and receives everybody's. */
export class ReactionSender {
  /** Whether the person wants their reaction to be there, by message and emoji, until the server knows. */
  private readonly wanted = new Map<string, boolean>()

  constructor(
    private readonly environment: Environment,
    private readonly channelId: string,
    private readonly store: MessageStore,
  ) {}

  /**
   * The reaction shows at once. However fast somebody taps, one request follows another, and the last one says what
   * they want. One that the server refuses stays on screen until the server next reports this emoji.
   */
  async react(chatv2MessageId: string, emoji: ReactionAggregate['emoji'], isMine: boolean): Promise<void> {
    this.store.changeNow({
      id: chatv2MessageId,
      change: (message) => applyOwnReaction(message, emoji, isMine),
    })
    const key = getKey(chatv2MessageId, emoji.name)
    const isSending = this.wanted.has(key)
    this.wanted.set(key, isMine)
    if (isSending) return
    let sent: boolean | undefined
    while (sent !== this.wanted.get(key)) {
      sent = this.wanted.get(key)!
      try {
        await this.send(chatv2MessageId, emoji, sent)
      } catch (error) {
        if (getFailureKind(error) === 'outOfReach' && !hasEnded(this.environment)) {
          await nextNetworkRecovery()
          sent = undefined
        } else logError(sent ? 'addReaction' : 'removeReaction', 'react', 'ReactionSender', error)
      }
    }
    this.wanted.delete(key)
  }

  /** For a push. The server's count is right, but it may not know yet what the person wants by now. */
  receive(push: PushData[typeof PushJsonAction.REACTION], myId: string): void {
    const { chatv2MessageId, emojiName = '', customEmojiId } = push
    const isMine = push.userId === myId ? push.action === 'added' : undefined
    const wanted = this.wanted.get(getKey(chatv2MessageId, emojiName))
    if (isMine !== undefined && wanted !== undefined && isMine !== wanted) return
    // Otherwise, the emoji would disappear with the last reaction from somebody else.
    const count = wanted ? Math.max(push.count, 1) : push.count
    this.store.change({
      id: chatv2MessageId,
      change: (message) =>
        applyReaction(message, { emoji: { name: emojiName, id: customEmojiId }, count, isMine }),
    })
  }

  private send(chatv2MessageId: string, { name, id = '' }: ReactionAggregate['emoji'], isMine: boolean) {
    const { commit } = isMine ? AddReactionMutation : RemoveReactionMutation
    return commit(this.environment, {
      quillmarChannelId: this.channelId,
      pubnubChannelName: '',
      chatv2MessageId,
      entityId: chatv2MessageId,
      entityType: 'message',
      emojiName: name,
      emojiId: id,
    })
  }
}
