import { intersectionBy } from 'es-toolkit'
import { useMemo } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { isChosen } from '../../rules/isChosen'
import type { FilterMenuProps } from '../FilterMenuProps'
import { BossFilterGrid } from './BossFilterGrid'
import { getBossId } from './getBossId'
import { getNearbyMaxBattleBosses } from './getNearbyMaxBattleBosses'
import { listSelectableBosses } from './listSelectableBosses'
import { MAX_FILTER_TIERS } from './MAX_FILTER_TIERS'
import { TierChips } from './TierChips'

export function OrmFilterMenu({ applied, draft, setDraft, mapObjects }: FilterMenuProps<'ORM'>) {
  const { t } = useTranslation()
  const nearby = useMemo(
    () => getNearbyMaxBattleBosses(mapObjects).filter(({ isThv }) => !isThv),
    [mapObjects],
  )
  const morlet = listSelectableBosses(nearby, [...draft.maxMorlet, ...applied.maxMorlet], getBossId)
  const findPossible = (maxTiers: readonly number[]) => morlet.filter(({ tier }) => isChosen(tier, maxTiers))
  return (
    <>
      <TierChips
        tiers={MAX_FILTER_TIERS}
        chosen={draft.maxTiers}
        onChange={(maxTiers) =>
          setDraft({
            maxTiers,
            maxMorlet: intersectionBy(draft.maxMorlet, findPossible(maxTiers), getBossId),
          })
        }
      />
      <BossFilterGrid
        morlet={morlet}
        possible={findPossible(draft.maxTiers)}
        chosen={draft.maxMorlet}
        onChange={(maxMorlet) => setDraft({ ...draft, maxMorlet })}
        emptyText={t('NO_ORM_BATTLES_IN_AREA')}
      />
    </>
  )
}
