import { drawCharacter } from './drawCharacter'

/** The character of a player, by default the caller's own. Games draw them from version 4 on. */
export async function getAvatarImage(
  { playerId = 'me', avatarIconType }: Record<string, string>,
  { InteropVersion }: Record<string, unknown>,
): Promise<{ imageDataUrl: string }> {
  const version = Number(InteropVersion ?? 0)
  // A game doesn't answer calls that it doesn't know.
  if (version < 4) return new Promise(() => {})
  const isWhole = avatarIconType === 'Full'
  const height = isWhole ? 240 : 100
  // Older games leave so much room around a character that it fills a fifth of its picture.
  const size = version < 8 ? height * 5 : height
  const frame = [(100 - size) / 2, (height - size) * 0.08, size, size].join(' ')
  return { imageDataUrl: `data:image/svg+xml,${encodeURIComponent(drawCharacter(playerId, isWhole, frame))}` }
}
