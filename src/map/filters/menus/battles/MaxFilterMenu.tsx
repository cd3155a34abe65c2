import { intersectionBy } from 'es-toolkit'
import { useMemo } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import type { MapFilterChoices } from '../../MapFilterChoices'
import { getSharedBossId } from '../../rules/getSharedBossId'
import { isChosen } from '../../rules/isChosen'
import type { FilterMenuProps } from '../FilterMenuProps'
import { FilterToggleChips } from '../FilterToggleChips'
import { BossFilterGrid } from './BossFilterGrid'
import { getNearbyMaxBattleBosses } from './getNearbyMaxBattleBosses'
import { listSelectableBosses } from './listSelectableBosses'
import { MAX_FILTER_TIERS } from './MAX_FILTER_TIERS'
import { TierChips } from './TierChips'

type Choices = MapFilterChoices['MAX']

export function MaxFilterMenu({ applied, draft, setDraft, mapObjects }: FilterMenuProps<'MAX'>) {
  const { t } = useTranslation()
  const nearby = useMemo(() => getNearbyMaxBattleBosses(mapObjects), [mapObjects])
  const morlet = listSelectableBosses(nearby, [...draft.maxMorlet, ...applied.maxMorlet], getSharedBossId)
  const findPossible = ({ maxTypes, maxTiers }: Choices) =>
    morlet.filter(({ tier, isThv }) => isChosen(isThv ? 'THV' : 'ORM', maxTypes) && isChosen(tier, maxTiers))
  const narrow = (changes: Partial<Choices>) => {
    const next = { ...draft, ...changes }
    setDraft({ ...next, maxMorlet: intersectionBy(next.maxMorlet, findPossible(next), getSharedBossId) })
  }
  return (
    <>
      <FilterToggleChips
        sectionTitle={t('MAX_TYPE')}
        options={[
          ['NONE', t('POWERSPOT')],
          ['ORM', t('OREMUND')],
          ['THV', t('THRENVAL')],
        ]}
        chosen={draft.maxTypes}
        onChange={(maxTypes) => narrow({ maxTypes })}
      />
      <TierChips
        tiers={MAX_FILTER_TIERS}
        chosen={draft.maxTiers}
        onChange={(maxTiers) => narrow({ maxTiers })}
      />
      <BossFilterGrid
        morlet={morlet}
        possible={findPossible(draft)}
        chosen={draft.maxMorlet}
        onChange={(maxMorlet) => setDraft({ ...draft, maxMorlet })}
        emptyText={t('NO_MAX_BATTLES_IN_AREA')}
        getId={getSharedBossId}
      />
    </>
  )
}
