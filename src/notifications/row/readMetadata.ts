import { listOf, number, optional, type Reader, record, text } from '@/core/realtime/jsonReaders'

/** What is missing, or is no text, counts as empty. */
const word: Reader<string> = (value) => optional(text)(value) ?? ''

/**
 * What a notification says beside its type and sender. Which fields there are depends on the type, and as other
 * people's apps had a part in them, each may be missing or odd.
 */
export const readMetadata = record({
  clubId: word,
  clubName: word,
  channelId: word,
  /** The message that mentions the person. */
  chatv2MessageId: word,
  eventId: word,
  eventName: word,
  /** Stays when the invitation has been answered. */
  pendingClubInviteId: word,
  /** How the person has answered an invitation: "accepted", "declined", or not yet. */
  status: word,

  /** What a decision of the moderators is about. */
  contentId: word,
  contentType: word,
  /** "SUCCESS" or "FAIL". */
  appealResult: word,
  /** Why an appeal was rejected. */
  punishmentReason: word,
  /** Why the account is suspended, and until when, in milliseconds. */
  reasons: optional(listOf(text)),
  latestExpirationTimestamp: optional(number),
})
