/** What the chat of a place belongs to, in the backend's words. */
export const PoiChatType = {
  /** A gym, or something else on the map. */
  POI: 'poi',
  RAIDLOBBY: 'raidlobby',
} as const

export type PoiChatType = (typeof PoiChatType)[keyof typeof PoiChatType]
