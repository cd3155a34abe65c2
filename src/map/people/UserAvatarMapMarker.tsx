import { classNames } from '@/ui/classNames'
import { UIAvatar } from '@/ui/people/UIAvatar'
import { MapMarkerOverlay } from '../engine/markers/MapMarkerOverlay'
import { MapMarkerZIndex } from '../engine/markers/MapMarkerZIndex'
import type { PersonOnMap } from './PersonOnMap'
import styles from './UserAvatarMapMarker.module.css'

interface Props extends Omit<PersonOnMap, 'id'> {
  isSelected?: boolean
  onClick?: () => void
}

/** A person's avatar at their position. */
export const UserAvatarMapMarker = ({ name, avatarUrl, place, isSelected = false, onClick }: Props) => (
  <MapMarkerOverlay position={place} zIndex={MapMarkerZIndex.PERSON + Number(isSelected)}>
    <div className={styles.halo}>
      <UIAvatar
        allowRandomBgColor
        name={name}
        avatarUrl={avatarUrl}
        size={36}
        className={classNames(styles.avatar, isSelected && styles.selected)}
        aria-pressed={onClick && isSelected}
        onClick={onClick}
      />
    </div>
  </MapMarkerOverlay>
)
