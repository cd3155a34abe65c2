import { RaidBossIcons } from '@/ui/icons/RaidBossIcons'
import { UIText } from '@/ui/text/UIText'
import { getRaidTierIconCount } from '../rules/raidLevels'
import styles from './RaidTitle.module.css'

interface Props {
  bossName: string | null | undefined
  rating: number
}

/** The boss that people fight, and how hard that is. */
export const RaidTitle = ({ bossName, rating }: Props) => (
  <span className={styles.title}>
    <UIText weight="bold" color="dark">
      {bossName}
    </UIText>
    <span className={styles.level}>
      <RaidBossIcons level={getRaidTierIconCount(rating)} />
    </span>
  </span>
)
