import type { NearbyBoss } from '../MapFilterChoices'

/** Where nothing is chosen, everything will do. */
export const isChosen = <Value>(value: Value, chosen: readonly Value[]): boolean =>
  !chosen.length || chosen.includes(value)

interface Battle {
  readonly bossName: string
  readonly bossImageUrl: string | null | undefined
}

/** Goes by name and picture: the forms of a boss share its name. */
export const isChosenBoss = ({ bossName, bossImageUrl }: Battle, chosen: readonly NearbyBoss[]): boolean =>
  !chosen.length ||
  chosen.some(({ name, imageUrl }) => name === bossName && imageUrl === (bossImageUrl ?? ''))
