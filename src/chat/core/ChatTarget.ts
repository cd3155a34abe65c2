/**
 * Where the person wants to be in a chat: at a message, by its server id, or at the newest one. Each wish is an object of
 * its own, also one for the same place.
 */
export interface ChatTarget {
  readonly messageId?: string
}
