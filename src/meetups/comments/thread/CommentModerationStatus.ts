/** What moderation says of a comment. */
export const CommentModerationStatus = {
  ALLOWED: 0,
  /** Under review. */
  PENDING: 1,
  /** Removed. */
  REJECTED: 2,
} as const
