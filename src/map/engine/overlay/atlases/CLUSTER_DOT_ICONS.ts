/** The side of each dot's square in the picture, in pixels. */
export const DOT_SQUARE = 64

/**
 * The empty margin around an unselected dot, in pixels. It is left out, since thousands of dots draw much faster
 * without it.
 */
const MARGIN = 14

/** The picture's rows, each dot with its colour. Beside it stands the same dot as it looks when it is selected. */
export const CLUSTER_DOT_ROWS = [
  { activeCaClEvent: '#e0a100', active: '#ff731e', event: '#3d8bf2' },
  { caEntity: '#00905f', clEntity: '#c2377f', default: '#75869e' },
  { park: '#4fae1c', route: '#11857c', post: '#f26a8d' },
  { gym: '#8d99ab', raid: '#d63a3a', liveEvent: '#a569bd' },
  { powerspot: '#8a3fd0', playground: '#2fa39a', grhCaEntity: '#b8431f' },
] as const

type Row = (typeof CLUSTER_DOT_ROWS)[number]
type KeysOf<Type> = Type extends Type ? keyof Type : never
export type ClusterDotIcon = KeysOf<Row>

export const DOT_COLORS: Record<ClusterDotIcon, string> = Object.assign({}, ...CLUSTER_DOT_ROWS)

/** Where each dot stands in the picture `map-cluster-dots`. */
export const CLUSTER_DOT_ICON_MAPPING = Object.fromEntries(
  CLUSTER_DOT_ROWS.flatMap((row, y) =>
    Object.keys(row).flatMap((name, column) =>
      [name, `${name}On`].map((icon, x) => {
        const margin = x ? 0 : MARGIN
        const side = DOT_SQUARE - 2 * margin
        const left = (2 * column + x) * DOT_SQUARE
        return [icon, { x: left + margin, y: y * DOT_SQUARE + margin, width: side, height: side }]
      }),
    ),
  ),
)
