import { hasInteropVersion } from '@/core/host/hostBridge'

/** From this version on, characters fill the width of their pictures. In earlier ones, they fill a fifth of it. */
const LARGE_CHARACTERS_INTEROP_VERSION = 8
const HOST_AVATAR_LEGACY_SCALE = 5

/** The width in pixels at which to draw the game's pictures in an avatar that this many players share. */
export function getCharacterSize(avatarSize: number, players = 1): number {
  const isSmallTile = players > 2
  if (hasInteropVersion(LARGE_CHARACTERS_INTEROP_VERSION)) return avatarSize * (isSmallTile ? 0.55 : 1)
  return (isSmallTile ? 40 : avatarSize) * HOST_AVATAR_LEGACY_SCALE
}
