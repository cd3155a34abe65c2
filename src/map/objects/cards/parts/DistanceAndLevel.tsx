import type { Location } from '@/core/geo/LatLng'
import { RaidBossIcons } from '@/ui/icons/RaidBossIcons'
import styles from './DistanceAndLevel.module.css'
import { PlaceDistance } from './PlaceDistance'

interface Props {
  location: Location | null | undefined
  /** The level of the battle; 0 without one. */
  level: number
}

/** How far a place is, and how hard its battle. */
export const DistanceAndLevel = ({ location, level }: Props) => (
  <div className={styles.row}>
    <PlaceDistance location={location} />
    <RaidBossIcons level={level} />
  </div>
)
