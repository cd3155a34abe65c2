import { useTranslation } from '@/core/i18n/useTranslation'
import { RaidBossIcon } from '@/ui/icons/RaidBossIcon'
import { FilterToggleChips } from '../FilterToggleChips'

interface Props {
  tiers: readonly number[]
  chosen: readonly number[]
  onChange: (chosen: readonly number[]) => void
}

/** Buttons to choose the tiers of battles. */
export const TierChips = ({ tiers, chosen, onChange }: Props) => (
  <FilterToggleChips
    sectionTitle={useTranslation().t('TIER')}
    options={tiers.map((tier) => [
      tier,
      <>
        {tier}
        <RaidBossIcon />
      </>,
    ])}
    chosen={chosen}
    onChange={onChange}
  />
)
