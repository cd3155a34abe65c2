import { useTranslation } from '@/core/i18n/useTranslation'
import { LabelledToggle } from '@/ui/inputs/LabelledToggle'
import type { FilterMenuProps } from '../FilterMenuProps'
import { FilterMenuSection } from '../FilterMenuSection'
import { FilterToggleChip } from '../FilterToggleChip'
import styles from './RouteFilterMenu.module.css'
import { RouteLengthSlider } from './RouteLengthSlider'
import { RouteTagChips } from './RouteTagChips'

export function RouteFilterMenu({ draft, setDraft }: FilterMenuProps<'ROUTES'>) {
  const { t } = useTranslation()
  const { minRouteLengthKm, maxRouteLengthKm, reversible, showGyms, tags } = draft
  return (
    <>
      <FilterMenuSection sectionTitle={t('ROUTE_FILTER_ROUTE_LENGTH')}>
        <RouteLengthSlider
          minKm={minRouteLengthKm}
          maxKm={maxRouteLengthKm}
          onChange={(minRouteLengthKm, maxRouteLengthKm) =>
            setDraft({ ...draft, minRouteLengthKm, maxRouteLengthKm })
          }
        />
      </FilterMenuSection>
      <FilterMenuSection sectionTitle={t('ROUTE_FILTER_TYPE')}>
        <FilterToggleChip
          toggled={reversible}
          onClick={() => setDraft({ ...draft, reversible: !reversible })}
        >
          {t('REVERSIBLE')}
        </FilterToggleChip>
      </FilterMenuSection>
      <FilterMenuSection sectionTitle={t('ROUTE_FILTER_TAGS')}>
        <RouteTagChips chosen={tags} onChange={(tags) => setDraft({ ...draft, tags })} />
      </FilterMenuSection>
      <FilterMenuSection sectionTitle={t('ROUTE_FILTER_GYMS')}>
        <LabelledToggle
          className={styles.toggle}
          label={t('ROUTE_FILTER_GYMS_DESC')}
          color="success"
          checked={showGyms}
          onionChange={({ detail }) => setDraft({ ...draft, showGyms: detail.checked })}
        />
      </FilterMenuSection>
    </>
  )
}
