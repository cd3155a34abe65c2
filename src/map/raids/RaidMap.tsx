import type { LatLng } from '@/core/geo/LatLng'

interface RaidOnMap {
  /** The gym's id on the map. */
  id: string
  place: LatLng
  bossImageUrl: string | null | undefined
}

interface Props {
  raids: readonly RaidOnMap[]
  selectedId?: string
  /** A tap on a boss. Without it, the map is only a picture. */
  onSelect?: (id: string) => void
}

/** A small map that shows the bosses of some raids, and where the person is. */
export default function RaidMap(_props: Props) {
  return null
}
