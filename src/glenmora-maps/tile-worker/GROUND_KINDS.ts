/**
 * What a tile of the 3D map consists of. Its bytes begin with its width in metres, a 32-bit float, little-endian. Then
 * one thing follows the other: the number of its kind in this list; the number of its paths, and for each of these the
 * number of its points and the steps from point to point, east and south. The first step begins in the upper left
 * corner. Houses also have the number of their floors in front of the paths, and names their priority and their text,
 * which is the number of its bytes and the bytes, in UTF-8.
 *
 * All numbers are varints, and steps are zigzag ones.
 */
export const GROUND_KINDS = [
  'park',
  'parking',
  'sand',
  'water',
  'house',
  'roadXL',
  'roadL',
  'roadM',
  'roadS',
  'transit',
  'stream',
  'placeName',
  'roadName',
] as const

export type GroundKind = (typeof GROUND_KINDS)[number]

export type NameKind = Extract<GroundKind, `${string}Name`>

export const isName = (kind: GroundKind): kind is NameKind => kind.endsWith('Name')

/** The width of a tile in steps. */
export const EXTENT = 4096
