import { uniqBy } from 'es-toolkit'
import { getRaidTierIconCount } from '@/raids/rules/raidLevels'
import type { FilterableMapObject } from '../../FilterableMapObject'
import type { NearbyBoss } from '../../MapFilterChoices'
import { getBossId } from './getBossId'

/** The raid bosses at the gyms. A boss with several tiers is listed once for each. */
export const getNearbyRaidBosses = (mapObjects: readonly FilterableMapObject[]): readonly NearbyBoss[] =>
  uniqBy(
    mapObjects.flatMap(({ mrlGym }) => {
      const { bossName, bossImageUrl, rating } = mrlGym?.raid ?? {}
      if (!bossImageUrl && !bossName) return []
      return { name: bossName ?? '', imageUrl: bossImageUrl ?? '', tier: getRaidTierIconCount(rating) }
    }),
    (boss) => `${getBossId(boss)}-${boss.tier}`,
  )
