/** What the host game says of itself. Fields that the app does not know travel on unchanged. */
export interface EmbeddedClientInfo {
  Game?: string
  Language?: string
  InteropVersion?: number
  [field: string]: unknown
}

export const isEmbedded = false
export const embeddedClientInfo: EmbeddedClientInfo = {}
