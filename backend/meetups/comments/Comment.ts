/** Times are milliseconds. */
export interface Comment {
  id: string
  /** Null once it was deleted. */
  authorId: string | null
  body: string
  createdAt: number
  updatedAt: number
  /** 0: allowed, 1: under review, 2: removed. */
  moderationStatus: number
  /** What it is about: a meetup, or the comment to which it replies. */
  entityId: string
  entityType: 'event' | 'comment'
  /** Oldest first. Replies have no replies of their own. */
  replies: Comment[]
  /** Whether people want to be notified of new replies, whatever their settings say. */
  replyChoices: Map<string, boolean>
}

let latestId = 0

export const createComment = (
  about: Pick<Comment, 'entityId' | 'entityType'>,
  authorId: string,
  body: string,
  createdAt = Date.now(),
): Comment => ({
  ...about,
  id: `comment-${++latestId}`,
  authorId,
  body,
  createdAt,
  updatedAt: createdAt,
  moderationStatus: 0,
  replies: [],
  replyChoices: new Map(),
})
