import { listOf, number, optional, record, text, textOrNone } from '@/core/realtime/jsonReaders'

/**
 * What a notification says besides its type and sender. Which fields there are depends on the type. Since other
 * people's apps contribute to them, each may be missing or invalid.
 */
export const readMetadata = record({
  clubId: textOrNone,
  clubName: textOrNone,
  channelId: textOrNone,
  /** The message that mentions the person. */
  chatv2MessageId: textOrNone,
  eventId: textOrNone,
  eventName: textOrNone,
  /** Kept after the invitation has been answered. */
  pendingClubInviteId: textOrNone,
  /** How the person answered an invitation: "accepted", "declined", or empty if they haven't yet. */
  status: textOrNone,

  /** What a decision of the moderators is about. */
  contentId: textOrNone,
  contentType: textOrNone,
  /** "SUCCESS" or "FAIL". */
  appealResult: textOrNone,
  /** Why an appeal was rejected. */
  punishmentReason: textOrNone,
  /** Why the account is suspended, and until when, in milliseconds. */
  reasons: optional(listOf(text)),
  latestExpirationTimestamp: optional(number),
})
