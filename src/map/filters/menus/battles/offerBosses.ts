import { differenceBy } from 'es-toolkit'
import type { NearbyBoss } from '../../MapFilterChoices'

/** Those that are near, after those that the map is narrowed to although they have left: they can be given up. */
export const offerBosses = (
  nearby: readonly NearbyBoss[],
  applied: readonly NearbyBoss[],
  getId: (boss: NearbyBoss) => string,
): readonly NearbyBoss[] => [...differenceBy(applied, nearby, getId).reverse(), ...nearby]
