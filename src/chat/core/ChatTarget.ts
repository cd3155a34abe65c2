/**
 * Where the person wants to go in a chat: to a message, by its server id, or to the newest one. Each request is a new
 * object, even for the same place.
 */
export interface ChatTarget {
  readonly messageId?: string
}
