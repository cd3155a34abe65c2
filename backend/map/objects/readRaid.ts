import type { MapObject } from './MapObject'

interface Raid {
  rating: number
  bossName: string
  endTime: string
}

/** The present raid at a gym. Raids that repeat are created each time. */
export function readRaid(object: MapObject | null): Raid | null {
  const { raid } = (object?.mrlGym ?? {}) as { raid?: Raid | null | (() => Raid | null) }
  return (typeof raid === 'function' ? raid() : raid) ?? null
}
