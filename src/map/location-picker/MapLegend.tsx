import { useTranslation } from '@/core/i18n/useTranslation'
import { UIText } from '@/ui/text/UIText'
import styles from './MapLegend.module.css'

const MARKS = [
  [styles.gym, 'GYMS'],
  [styles.powerspot, 'POWERSPOTS'],
  [styles.area, 'POPULAR_RAID_AREAS'],
] as const

/** Says what the dots and areas are. */
export function MapLegend() {
  const { t } = useTranslation()
  return (
    <ul className={styles.legend}>
      {MARKS.map(([mark, textKey]) => (
        <li key={textKey} className={styles.row}>
          <span className={mark} />
          <UIText variant="subtitle2" weight="medium" color="dark">
            {t(textKey)}
          </UIText>
        </li>
      ))}
    </ul>
  )
}
