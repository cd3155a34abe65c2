/** The moderation status of a comment, as the backend numbers it. */
export const CommentModerationStatus = {
  ALLOWED: 0,
  /** Under review. */
  PENDING: 1,
  /** Removed. */
  REJECTED: 2,
} as const
