import { useTranslation } from '@/core/i18n/useTranslation'
import { UIText } from '@/ui/text/UIText'
import { DOT_COLORS } from '../engine/overlay/atlases/CLUSTER_DOT_ICONS'
import styles from './MapLegend.module.css'

const MARKS = [
  [styles.dot, DOT_COLORS.gym, 'GYMS'],
  [styles.dot, DOT_COLORS.powerspot, 'POWERSPOTS'],
  [styles.area, undefined, 'POPULAR_RAID_AREAS'],
] as const

/** Says what the dots and areas are. */
export function MapLegend() {
  const { t } = useTranslation()
  return (
    <ul className={styles.legend}>
      {MARKS.map(([mark, color, textKey]) => (
        <li key={textKey} className={styles.row}>
          <span className={mark} style={{ backgroundColor: color }} />
          <UIText variant="subtitle2" weight="medium" color="dark">
            {t(textKey)}
          </UIText>
        </li>
      ))}
    </ul>
  )
}
