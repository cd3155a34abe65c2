import { uniqBy } from 'es-toolkit'
import { getEffectiveMaxBattle, getMaxBattleLevel, isThvBattle } from '@/raids/rules/maxBattles'
import type { FilterableMapObject } from '../../FilterableMapObject'
import type { NearbyBoss } from '../../MapFilterChoices'
import { getBossId } from './getBossId'

/** Who can be fought now at the power spots. A boss of several tiers or forms is there once for each. */
export const getNearbyMaxBattleBosses = (mapObjects: readonly FilterableMapObject[]): readonly NearbyBoss[] =>
  uniqBy(
    mapObjects.flatMap(({ mrlPowerspot }) => {
      const battle = mrlPowerspot && getEffectiveMaxBattle(mrlPowerspot)
      if (!battle?.bossImageUrl && !battle?.bossName) return []
      const { bossName, bossImageUrl, rating } = battle
      return {
        name: bossName,
        imageUrl: bossImageUrl ?? '',
        tier: getMaxBattleLevel(rating),
        isThv: isThvBattle(rating),
      }
    }),
    (boss) => `${getBossId(boss)}-${boss.tier}-${boss.isThv}`,
  )
