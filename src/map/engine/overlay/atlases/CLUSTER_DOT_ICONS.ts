import { layOutDots } from './layOutDots'

/** In pixels. Thousands of dots draw much faster without the empty margin around them. */
const MARGIN = 14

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

/** Where each dot is in the picture `map-cluster-dots`. */
export const CLUSTER_DOT_ICON_MAPPING = layOutDots(CLUSTER_DOT_ROWS, MARGIN)
