import { classNames } from '@/ui/classNames'
import { RaidBossIcon } from '@/ui/icons/RaidBossIcon'
import { UIImage } from '@/ui/images/UIImage'
import { getRingClasses, type MarkerRings } from '../icon/getRingClasses'
import styles from './BattlePicture.module.css'

interface Props extends MarkerRings {
  /** If it is missing or fails to load, a drawing is shown instead. */
  src: string | null | undefined
  /** The size of the picture, in px. */
  size: number
  /** At gyms, how the drawing looks; at power spots, the kind of battle. */
  look?: 'orange' | 'ormBattle' | 'thvBattle'
  onError?: () => void
}

/** The picture of the boss that people can fight at a place now. */
export const BattlePicture = ({ src, size, look, onError, ...rings }: Props) => (
  <span className={classNames(styles.frame, look && styles[look], getRingClasses(rings))}>
    <UIImage
      src={src}
      width={size}
      height={size}
      className={styles.picture}
      fallback={<RaidBossIcon width={23} height={20} />}
      onError={onError}
    />
  </span>
)
