import { findNextMoment } from '@/core/time/findNextMoment'
import type { OverlayMapObject } from './getMapObjectPosition'

/** When the next raid, gathering of monsters or meetup begins, hatches or ends: icons look different from then on. */
export const findNextChange = (mapObjects: readonly OverlayMapObject[], now: number): number | undefined =>
  findNextMoment(
    mapObjects.flatMap(({ mrlGym, grhGatheringPoint, event }) => {
      const [raid, bellmoot] = [mrlGym?.raid, grhGatheringPoint?.bellmoot]
      return [
        raid?.startTime,
        raid?.hatchTime,
        raid?.endTime,
        bellmoot?.startTime,
        bellmoot?.endTime,
        event?.eventTime,
        event?.eventEndTime,
      ]
    }),
    now,
  )
