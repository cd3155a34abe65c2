import { listOf, number, optional, record, text, textOrNone } from '@/core/realtime/jsonReaders'

/**
 * What a notification says beside its type and sender. Which fields there are depends on the type, and as other
 * people's apps had a part in them, each may be missing or odd.
 */
export const readMetadata = record({
  clubId: textOrNone,
  clubName: textOrNone,
  channelId: textOrNone,
  /** The message that mentions the person. */
  chatv2MessageId: textOrNone,
  eventId: textOrNone,
  eventName: textOrNone,
  /** Stays when the invitation has been answered. */
  pendingClubInviteId: textOrNone,
  /** How the person has answered an invitation: "accepted", "declined", or not yet. */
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
