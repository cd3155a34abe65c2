import type { Environment } from 'relay-runtime'
import { hasEnded } from '@/core/graphql/createGraphQLEnvironment'
import { getFailureKind } from '@/core/graphql/getFailureKind'
import { perSession } from '@/core/graphql/perSession'
import { retryOnce } from '@/core/graphql/retryOnce'
import { countNetworkRecoveries } from '@/core/http/networkRecoveries'
import { createSerialQueue } from '@/core/state/createSerialQueue'
import { DraftStore } from '@/core/storage/DraftStore'
import { getBackendNow } from '@/core/time/getBackendNow'
import { TimeMs } from '@/core/time/TimeMs'
import { delay } from '@/core/time/timeout'
import type { ReplyTarget } from '../thread/MeetupCommentThread'
import { CreateMeetupCommentMutation } from './CreateMeetupCommentMutation'
import { CreateMeetupCommentReplyMutation } from './CreateMeetupCommentReplyMutation'
import { findSentComment } from './findSentComment'

/** How long the comments behind one wait for it. Its response may be lost, and comments that wait are not shown. */
const LONGEST_TURN_MS = 5 * TimeMs.SECOND

export interface OutgoingComment {
  key: number
  text: string
  /** The comment that it replies to. */
  parentId: string | undefined
  /** By the backend's clock. */
  writtenAt: number
  /**
   * The ids of all records that the app had when this was written, and of comments sent since. None of them is this
   * comment.
   */
  otherIds: Set<string>
  /** Whether it is on its way, or about to be. A second request at the same moment would create a second comment. */
  isSending: boolean
  /** Whether it has failed, or is taking so long that people might write it again if they didn't see it. */
  isUndelivered: boolean
  /**
   * If the backend was out of reach, how often the network had come back by then. The next time it does, this is sent
   * again.
   */
  failedAfter: number
}

/** By the meetup's id. */
const getOutboxes = perSession(() => new Map<string, CommentOutbox>())
let latestKey = 0

/**
 * What somebody has written below a meetup, until it is sent. It is kept when they leave the comments and come back.
 * After the app was closed, all of it is in the field.
 */
export class CommentOutbox {
  static of(environment: Environment, eventId: string, userId: string): CommentOutbox {
    const outboxes = getOutboxes(environment)
    const outbox = outboxes.get(eventId) ?? new CommentOutbox(environment, eventId, `${userId} ${eventId}`)
    outboxes.set(eventId, outbox)
    return outbox
  }

  /** The text in the field, which has not been sent. */
  private text: string
  /** The comment that this text replies to. */
  replyTarget: ReplyTarget | null = null
  private comments: readonly OutgoingComment[] = []
  private undelivered = this.comments
  private readonly listeners = new Set<() => void>()
  private readonly inTurn = createSerialQueue()

  private constructor(
    private readonly environment: Environment,
    private readonly eventId: string,
    private readonly draftKey: string,
  ) {
    this.text = DraftStore.get(draftKey) ?? ''
  }

  readonly subscribe = (listener: () => void) => {
    this.listeners.add(listener)
    return () => void this.listeners.delete(listener)
  }

  /** The comments that could not be sent or take long, in the order in which they were written. */
  readonly getUndelivered = () => this.undelivered

  readonly getText = () => this.text

  write(text: string): void {
    this.text = text
    this.keep()
  }

  add(text: string, parentId: string | undefined): OutgoingComment {
    const otherIds = new Set(this.environment.getStore().getSource().getRecordIDs())
    const state = { isSending: false, isUndelivered: false, failedAfter: Infinity }
    const comment = { key: ++latestKey, text, parentId, writtenAt: getBackendNow(), otherIds, ...state }
    this.change([...this.comments, comment])
    return comment
  }

  /** The list itself shows a comment that has arrived although it seemed unsent. */
  remove(comment: OutgoingComment): void {
    this.change(this.comments.filter((other) => other !== comment))
  }

  /**
   * Resolves to the comment's id. After a failure, the comment stays in the outbox, and can be sent again. Comments are
   * sent one after another, so that they appear in the order in which they were written.
   */
  send(comment: OutgoingComment, clubId: string | undefined): Promise<string> {
    comment.isSending = true
    this.change(this.comments)
    return new Promise((resolve, reject) => {
      void this.inTurn(async () => {
        const delivery = this.deliver(comment, clubId).then(resolve, reject)
        await Promise.race([delivery, delay(LONGEST_TURN_MS)])
        comment.isUndelivered = true
        this.change(this.comments)
      })
    })
  }

  private async deliver(comment: OutgoingComment, clubId: string | undefined): Promise<string> {
    const { environment, eventId } = this
    const { text, parentId, isUndelivered } = comment
    // Perhaps only the response was lost.
    const networkRecoveries = countNetworkRecoveries()
    const find = () => findSentComment(environment, { ...comment, eventId, clubId })
    try {
      const sentId = isUndelivered && (await find())
      const id =
        sentId ||
        (await this.create(text, parentId).catch(async (error) => {
          const lostId = await retryOnce(find).catch(() => undefined)
          if (!lostId) throw error
          return lostId
        }))
      for (const { otherIds } of this.comments) otherIds.add(id)
      this.remove(comment)
      return id
    } catch (error) {
      comment.isSending = false
      comment.isUndelivered = true
      comment.failedAfter = getFailureKind(error) === 'outOfReach' ? networkRecoveries : Infinity
      this.change(this.comments)
      throw error
    }
  }

  private async create(body: string, parentId: string | undefined): Promise<string> {
    const { environment, eventId } = this
    const payload = parentId
      ? await CreateMeetupCommentReplyMutation.commit(environment, { commentId: parentId, body })
      : await CreateMeetupCommentMutation.commit(environment, { eventId, body })
    return payload!.comment.id
  }

  private change(comments: readonly OutgoingComment[]): void {
    this.comments = comments
    this.undelivered = comments.filter(({ isUndelivered }) => isUndelivered)
    this.keep()
    for (const listener of this.listeners) listener()
  }

  private keep(): void {
    if (hasEnded(this.environment)) return
    const texts = [...this.comments.map(({ text }) => text), this.text]
    DraftStore.keep(this.draftKey, texts.filter(Boolean).join(' '))
  }
}
