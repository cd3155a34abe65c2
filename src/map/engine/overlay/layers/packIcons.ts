import type { IconFrame, UsedIcon } from './IconFrame'

export const PACKING_WIDTH = 1024
/** Texels for each pixel of an icon, for high-density screens. */
const DETAIL = 2

export interface PackedIcon extends UsedIcon, IconFrame {}

/** The positions of the icons in the texture: in rows, from left to right. */
export interface IconPacking {
  icons: ReadonlyMap<string, PackedIcon>
  /** The height of the whole texture, a power of two. */
  height: number
  /** Where the next icon goes. */
  x: number
  y: number
  rowHeight: number
}

export const EMPTY_PACKING: IconPacking = { icons: new Map(), height: 0, x: 0, y: 0, rowHeight: 0 }

function add(packing: IconPacking, added: Iterable<[string, UsedIcon]>, maxHeight: number): IconPacking {
  let { x, y, rowHeight } = packing
  const icons = new Map(packing.icons)
  for (const [key, icon] of added) {
    const { width, height } = icon
    if (x + width > PACKING_WIDTH) {
      x = 0
      y += rowHeight
      rowHeight = 0
    }
    if (y + height > maxHeight) continue
    icons.set(key, { ...icon, x, y })
    x += width
    rowHeight = Math.max(rowHeight, height)
  }
  return { icons, height: 2 ** Math.ceil(Math.log2(y + rowHeight)), x, y, rowHeight }
}

/**
 * Finds a place in the texture for each icon in use. Icons that are no longer in use keep theirs until the texture
 * would have to grow; then all are packed again without them. Icons that don't fit into the device's largest texture
 * are not drawn.
 */
export function packIcons(
  packing: IconPacking,
  used: ReadonlyMap<string, UsedIcon>,
  maxHeight: number,
): IconPacking {
  const known = new Map(packing.icons)
  const wanted = new Map<string, UsedIcon>()
  for (const [key, icon] of used) {
    const old = known.get(key)
    // An icon whose picture has changed keeps its place.
    if (old && old.url !== icon.url) known.set(key, { ...old, ...icon, width: old.width, height: old.height })
    wanted.set(key, known.get(key) ?? { ...icon, width: icon.width * DETAIL, height: icon.height * DETAIL })
  }
  const missing = [...wanted].filter(([key]) => !known.has(key))
  if (!missing.length) return { ...packing, icons: known }
  const extended = add({ ...packing, icons: known }, missing, maxHeight)
  const isTight = extended.height > packing.height || extended.icons.size < known.size + missing.length
  const hasUnused = known.size + missing.length > wanted.size
  return isTight && hasUnused ? add(EMPTY_PACKING, wanted, maxHeight) : extended
}
