import type { NearbyBoss } from '../MapFilterChoices'

/** An id that both forms of a boss share, for filters that don't tell them apart. */
export const getSharedBossId = ({ imageUrl, name }: NearbyBoss): string => imageUrl || name
