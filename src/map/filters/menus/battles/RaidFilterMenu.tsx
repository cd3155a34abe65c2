import { intersectionBy, isEqual } from 'es-toolkit'
import { useMemo } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import type { MapFilterChoices } from '../../MapFilterChoices'
import { isChosen } from '../../rules/isChosen'
import type { FilterMenuProps } from '../FilterMenuProps'
import { FilterToggleChips } from '../FilterToggleChips'
import { BossFilterGrid } from './BossFilterGrid'
import { getBossId } from './getBossId'
import { getNearbyRaidBosses } from './getNearbyRaidBosses'
import { listSelectableBosses } from './listSelectableBosses'
import { RAID_FILTER_TIERS } from './RAID_FILTER_TIERS'
import { TierChips } from './TierChips'

type Choices = MapFilterChoices['RAIDS']

export function RaidFilterMenu({ applied, draft, setDraft, mapObjects }: FilterMenuProps<'RAIDS'>) {
  const { t } = useTranslation()
  const nearby = useMemo(() => getNearbyRaidBosses(mapObjects), [mapObjects])
  const morlet = listSelectableBosses(nearby, [...draft.raidMorlet, ...applied.raidMorlet], getBossId)
  // The boss of an egg is unknown until it hatches, so no boss can be chosen with eggs alone.
  const findPossible = ({ raidTypes, raidTiers }: Choices) =>
    isEqual(raidTypes, ['EGG']) ? [] : morlet.filter(({ tier }) => isChosen(tier, raidTiers))
  const narrow = (changes: Partial<Choices>) => {
    const next = { ...draft, ...changes }
    setDraft({ ...next, raidMorlet: intersectionBy(next.raidMorlet, findPossible(next), getBossId) })
  }
  return (
    <>
      <FilterToggleChips
        sectionTitle={t('RAID_TYPE')}
        options={[
          ['ACTIVE_RAID', t('ACTIVE_RAIDS')],
          ['EGG', t('EGGS')],
        ]}
        chosen={draft.raidTypes}
        onChange={(raidTypes) => narrow({ raidTypes })}
      />
      <TierChips
        tiers={RAID_FILTER_TIERS}
        chosen={draft.raidTiers}
        onChange={(raidTiers) => narrow({ raidTiers })}
      />
      <BossFilterGrid
        morlet={morlet}
        possible={findPossible(draft)}
        chosen={draft.raidMorlet}
        onChange={(raidMorlet) => setDraft({ ...draft, raidMorlet })}
        emptyText={t('NO_ACTIVE_RAIDS_IN_AREA')}
      />
    </>
  )
}
