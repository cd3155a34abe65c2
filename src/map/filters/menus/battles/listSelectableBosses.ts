import { differenceBy } from 'es-toolkit'
import type { NearbyBoss } from '../../MapFilterChoices'

/** The bosses nearby, after applied ones that are no longer there: people must be able to deselect those. */
export const listSelectableBosses = (
  nearby: readonly NearbyBoss[],
  applied: readonly NearbyBoss[],
  getId: (boss: NearbyBoss) => string,
): readonly NearbyBoss[] => [...differenceBy(applied, nearby, getId).reverse(), ...nearby]
