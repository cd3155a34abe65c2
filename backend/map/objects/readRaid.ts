import type { MapObject } from './MapObject'

interface Raid {
  rating: number
  bossName: string
  endTime: string
}

/** What there is to fight at a gym now. Raids that repeat are made anew each time. */
export function readRaid(object: MapObject | null): Raid | null {
  const { raid } = (object?.mrlGym ?? {}) as { raid?: Raid | null | (() => Raid | null) }
  return (typeof raid === 'function' ? raid() : raid) ?? null
}
