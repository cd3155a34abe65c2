import { uniqBy } from 'es-toolkit'
import { getRaidTierIconCount } from '@/raids/rules/raidLevels'
import type { FilterableMapObject } from '../../FilterableMapObject'
import type { NearbyBoss } from '../../MapFilterChoices'
import { getBossId } from './getBossId'

/** Who can be fought at the gyms. A boss of several tiers is there once for each. */
export const getNearbyRaidBosses = (mapObjects: readonly FilterableMapObject[]): readonly NearbyBoss[] =>
  uniqBy(
    mapObjects.flatMap(({ mrlGym }) => {
      const { bossName = '', bossImageUrl, rating } = mrlGym?.raid ?? {}
      if (!bossImageUrl && !bossName) return []
      return { name: bossName, imageUrl: bossImageUrl ?? '', tier: getRaidTierIconCount(rating) }
    }),
    (boss) => `${getBossId(boss)}-${boss.tier}`,
  )
