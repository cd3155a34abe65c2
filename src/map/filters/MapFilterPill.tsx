import type { CSSProperties } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { CountBadge } from '@/ui/badges/CountBadge'
import { classNames } from '@/ui/classNames'
import { UIText } from '@/ui/text/UIText'
import { GENERAL_ICON, MAP_FILTER_PILLS } from './MAP_FILTER_PILLS'
import styles from './MapFilterPill.module.css'
import type { MapFilterType } from './MapFilterType'
import pillStyles from './pill.module.css'

interface Props {
  /** A type that this app doesn't know is shown by the name that the backend sends. */
  type: string
  isSelected: boolean
  /** The number of choices made within the filter. */
  numActiveFilters?: number
  setFilter(type: string): void
}

export function MapFilterPill({ type, isSelected, numActiveFilters = 0, setFilter }: Props) {
  const { t } = useTranslation()
  const pill = MAP_FILTER_PILLS[type as MapFilterType]
  return (
    <button
      type="button"
      className={classNames(pillStyles.pill, styles.pill)}
      aria-pressed={isSelected}
      onClick={({ currentTarget }) => {
        // The pill may be partly hidden at the edge of the bar.
        currentTarget.scrollIntoView({ behavior: 'smooth', block: 'nearest', inline: 'nearest' })
        setFilter(type)
      }}
    >
      <span
        className={classNames(styles.icon, (!pill || pill.isPlain) && styles.plain)}
        style={{ '--pill-color': pill?.color } as CSSProperties}
      >
        {pill?.icon ?? GENERAL_ICON}
      </span>
      <UIText variant="h5" weight="bold" color="dark">
        {pill ? t(pill.textKey, { count: pill.count }) : type}
      </UIText>
      {numActiveFilters > 0 && <CountBadge count={numActiveFilters} className={styles.count} />}
    </button>
  )
}
