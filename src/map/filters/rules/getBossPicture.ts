import type { NearbyBoss } from '../MapFilterChoices'

/** Names a boss in both of its forms: they share a picture, and either will do. */
export const getBossPicture = ({ imageUrl, name }: NearbyBoss): string => imageUrl || name
