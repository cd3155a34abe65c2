import { groupBy } from 'es-toolkit'

export interface Sticker {
  readonly id: string
  readonly name: string
  readonly url: string
  readonly fromCollection: string
  readonly collectionUrl?: string | null
  /** Empty for a sticker that belongs to all games. */
  readonly game: string
}

export interface StickerCollection {
  name: string
  /** Of the collection's own picture. */
  url: string
  stickers: readonly Sticker[]
}

/**
 * Groups stickers into collections, sorted by name with upper case first. In a game's chat, stickers from other games
 * are left out.
 */
export function groupStickers(stickers: readonly Sticker[], game?: string): StickerCollection[] {
  const offered = stickers.filter((sticker) => !game || !sticker.game || sticker.game === game)
  return Object.entries(groupBy(offered, ({ fromCollection }) => fromCollection))
    .map(([name, stickers]) => ({ name, url: stickers[0]!.collectionUrl ?? '', stickers }))
    .sort((a, b) => (a.name < b.name ? -1 : 1))
}
