import { groupBy } from 'es-toolkit'

export interface Sticker {
  readonly id: string
  readonly name: string
  readonly url: string
  readonly fromCollection: string
  readonly collectionUrl?: string | null
  /** Empty for a sticker of every game. */
  readonly game: string
}

export interface StickerCollection {
  name: string
  /** Of the collection's own picture. */
  url: string
  stickers: readonly Sticker[]
}

/** The collections by name, upper case before lower case. In the chat of a game, without the stickers of others. */
export function groupStickers(stickers: readonly Sticker[], game?: string): StickerCollection[] {
  const offered = stickers.filter((sticker) => !game || !sticker.game || sticker.game === game)
  return Object.entries(groupBy(offered, ({ fromCollection }) => fromCollection))
    .map(([name, stickers]) => ({ name, url: stickers[0]!.collectionUrl ?? '', stickers }))
    .sort((a, b) => (a.name < b.name ? -1 : 1))
}
