import { hasInteropVersion } from '@/core/host/hostBridge'

/** From this version on, the game draws characters as large as their pictures. Before, they fill a fifth of the width. */
const LARGE_CHARACTERS_INTEROP_VERSION = 8
const HOST_AVATAR_LEGACY_SCALE = 5

/** The width in px at which the game's pictures are drawn in an avatar that so many players share. */
export function getCharacterSize(avatarSize: number, players = 1): number {
  const isSmallTile = players > 2
  if (hasInteropVersion(LARGE_CHARACTERS_INTEROP_VERSION)) return avatarSize * (isSmallTile ? 0.55 : 1)
  return (isSmallTile ? 40 : avatarSize) * HOST_AVATAR_LEGACY_SCALE
}
