import type { OverlayMapObject } from './getMapObjectPosition'

/** When the next raid or gathering of monsters begins, hatches or ends: icons look different from then on. */
export function findNextChange(mapObjects: readonly OverlayMapObject[], now: number): number | undefined {
  const times = mapObjects.flatMap(({ mrlGym, grhGatheringPoint }) => {
    const [raid, bellmoot] = [mrlGym?.raid, grhGatheringPoint?.bellmoot]
    return [raid?.startTime, raid?.hatchTime, raid?.endTime, bellmoot?.startTime, bellmoot?.endTime]
  })
  // A raid's phase lasts until its very last millisecond.
  const next = times.reduce((next, time) => {
    const change = time ? Date.parse(time) + 1 : 0
    return change > now && change < next ? change : next
  }, Infinity)
  return Number.isFinite(next) ? next : undefined
}
