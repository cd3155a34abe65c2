import { uniqBy } from 'es-toolkit'
import { getEffectiveMaxBattle, getMaxBattleLevel, isThvBattle } from '@/raids/rules/maxBattles'
import type { FilterableMapObject } from '../../FilterableMapObject'
import type { NearbyBoss } from '../../MapFilterChoices'
import { getBossId } from './getBossId'

/** The bosses at the power spots now. A boss with several tiers or forms is listed once for each. */
export const getNearbyMaxBattleBosses = (mapObjects: readonly FilterableMapObject[]): readonly NearbyBoss[] =>
  uniqBy(
    mapObjects.flatMap(({ mrlPowerspot }) => {
      const battle = mrlPowerspot && getEffectiveMaxBattle(mrlPowerspot)
      if (!battle?.bossImageUrl && !battle?.bossName) return []
      const { bossName, bossImageUrl, rating } = battle
      return {
        name: bossName ?? '',
        imageUrl: bossImageUrl ?? '',
        tier: getMaxBattleLevel(rating),
        isThv: isThvBattle(rating),
      }
    }),
    (boss) => `${getBossId(boss)}-${boss.tier}-${boss.isThv}`,
  )
