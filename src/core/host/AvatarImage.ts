export const AvatarImageType = { FULL: 'Full', BUST: 'Bust' } as const

export type AvatarImageType = (typeof AvatarImageType)[keyof typeof AvatarImageType]

/** Ids are percent-encoded. They are not needed for the signed-in player's own picture. */
export interface AvatarImageRequest {
  playerId: string
  partyId: string
  isMe: 'true' | 'false'
  avatarIconType: AvatarImageType
}

export interface AvatarImage {
  /** A data URL. */
  imageDataUrl: string
}
