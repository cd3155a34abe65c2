import { useTranslation } from '@/core/i18n/useTranslation'
import { CLUSTER_DOT_ROWS, type ClusterDotIcon } from '@/map/engine/overlay/atlases/CLUSTER_DOT_ICONS'
import { UIText } from '@/ui/text/UIText'
import styles from './MapLegend.module.css'

const DOTS: Record<ClusterDotIcon, string> = Object.assign({}, ...CLUSTER_DOT_ROWS)

const MARKS = [
  [styles.dot, DOTS.gym, 'GYMS'],
  [styles.dot, DOTS.powerspot, 'POWERSPOTS'],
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
