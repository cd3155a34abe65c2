import { useTranslation } from '@/core/i18n/useTranslation'
import { useMapFilters } from './MapFilterContext'
import { MapFilterPill } from './MapFilterPill'
import styles from './MapFilterPillBar.module.css'

/** One pill for each filter that the channel offers, and one that removes the filter. */
export function MapFilterPillBar({ mapFilterTypes }: { mapFilterTypes: readonly string[] }) {
  const { t } = useTranslation()
  const { selectedMapFilters, setSelectedMapFilterTypes } = useMapFilters()
  return (
    <fieldset className={styles.bar} aria-label={t('FILTERS')}>
      <MapFilterPill
        type="ALL"
        isSelected={!selectedMapFilters.length}
        setFilter={() => setSelectedMapFilterTypes([])}
      />
      {mapFilterTypes.map((type) => {
        const filter = selectedMapFilters.find(({ mapFilterType }) => mapFilterType === type)
        return (
          <MapFilterPill
            key={type}
            type={type}
            isSelected={Boolean(filter)}
            numActiveFilters={filter?.getNumActiveFilters()}
            setFilter={(type) => setSelectedMapFilterTypes([type])}
          />
        )
      })}
    </fieldset>
  )
}
