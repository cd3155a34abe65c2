import type { NearbyBoss } from '../MapFilterChoices'

/** An empty selection matches everything. */
export const isChosen = <Value>(value: Value, chosen: readonly Value[]): boolean =>
  !chosen.length || chosen.includes(value)

interface Battle {
  readonly bossName: string | null | undefined
  readonly bossImageUrl: string | null | undefined
}

/** Compares name and picture, since the forms of a boss share a name. */
export const isChosenBoss = ({ bossName, bossImageUrl }: Battle, chosen: readonly NearbyBoss[]): boolean =>
  !chosen.length ||
  chosen.some(({ name, imageUrl }) => name === (bossName ?? '') && imageUrl === (bossImageUrl ?? ''))
