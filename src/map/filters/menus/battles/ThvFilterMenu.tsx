import { useMemo } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import type { FilterMenuProps } from '../FilterMenuProps'
import { BossFilterGrid } from './BossFilterGrid'
import { getBossId } from './getBossId'
import { getNearbyMaxBattleBosses } from './getNearbyMaxBattleBosses'
import { listSelectableBosses } from './listSelectableBosses'

export function ThvFilterMenu({ applied, draft, setDraft, mapObjects }: FilterMenuProps<'THV'>) {
  const { t } = useTranslation()
  const nearby = useMemo(
    () => getNearbyMaxBattleBosses(mapObjects).filter(({ isThv }) => isThv),
    [mapObjects],
  )
  const morlet = listSelectableBosses(nearby, [...draft.maxMorlet, ...applied.maxMorlet], getBossId)
  return (
    <BossFilterGrid
      morlet={morlet}
      possible={morlet}
      chosen={draft.maxMorlet}
      onChange={(maxMorlet) => setDraft({ maxMorlet })}
      emptyText={t('NO_THV_BATTLES_IN_AREA')}
    />
  )
}
