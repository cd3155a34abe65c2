import type { NearbyBoss } from '../../MapFilterChoices'

/** Needs both parts: the forms of a boss share a name, and some bosses have no picture. */
export const getBossId = ({ imageUrl, name }: NearbyBoss): string => `${imageUrl}-${name}`
