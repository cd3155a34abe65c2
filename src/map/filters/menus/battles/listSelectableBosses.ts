import { differenceBy } from 'es-toolkit'
import type { NearbyBoss } from '../../MapFilterChoices'

/** The bosses nearby, after chosen ones that are no longer there: people must be able to deselect those. */
export const listSelectableBosses = (
  nearby: readonly NearbyBoss[],
  chosen: readonly NearbyBoss[],
  getId: (boss: NearbyBoss) => string,
): readonly NearbyBoss[] => [...differenceBy(chosen, nearby, getId).reverse(), ...nearby]
