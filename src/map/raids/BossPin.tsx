import { classNames } from '@/ui/classNames'
import { RaidBossIcon } from '@/ui/icons/RaidBossIcon'
import { UIImage } from '@/ui/images/UIImage'
import styles from './BossPin.module.css'

interface Props {
  bossImageUrl: string | null | undefined
  isSelected?: boolean
}

/** The boss of a raid, in a box whose lower tip points to the gym. */
export const BossPin = ({ bossImageUrl, isSelected = false }: Props) => (
  <span className={classNames(styles.pin, isSelected && styles.selected)}>
    <UIImage
      src={bossImageUrl}
      width={36}
      height={36}
      className={styles.boss}
      fallback={<RaidBossIcon width={28} height={24} />}
    />
  </span>
)
