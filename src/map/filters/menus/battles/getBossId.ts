import type { NearbyBoss } from '../../MapFilterChoices'

/** The forms of a boss share its name, and some bosses have no picture. */
export const getBossId = ({ imageUrl, name }: NearbyBoss): string => `${imageUrl}-${name}`
