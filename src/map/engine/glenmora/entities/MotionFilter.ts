import type { LatLng } from '@/core/geo/LatLng'
import { wrapLongitude } from '@/core/geo/wrapLongitude'
import { TimeMs } from '@/core/time/TimeMs'
import { latPlusMeter, lngPlusMeter } from '../offsetByMeters'

export interface Motion extends LatLng {
  /** In radians: 0 is north, and a quarter turn is west. */
  direction: number
  kmh: number
}

/** How long a position takes to get to where the device was reported. */
const FOLLOW_MS = 2 * TimeMs.SECOND
/** Anything slower counts as standing still, and keeps its direction. */
const SLOWEST_KMH = 1

const wrapAngle = (angle: number): number => Math.atan2(Math.sin(angle), Math.cos(angle))

const between = (from: number, to: number, share: number) => from + (to - from) * share

/** Turns the positions that a device reports from time to time into a steady movement. */
export class MotionFilter {
  private fix?: LatLng
  private latest?: Motion & { millis: number }

  observe(fix: LatLng): void {
    this.fix = fix
  }

  clear(): void {
    this.fix = undefined
    this.latest = undefined
  }

  /** Where the device is at a time, in milliseconds. Undefined until it has been found. */
  current(millis: number): Motion | undefined {
    if (!this.fix) return
    this.latest = this.latest
      ? this.follow(this.latest, this.fix, millis)
      : { ...this.fix, millis, direction: 0, kmh: 0 }
    return this.latest
  }

  private follow(before: Motion & { millis: number }, fix: LatLng, millis: number) {
    const passed = millis - before.millis
    const share = Math.min(passed / FOLLOW_MS, 1)
    const [up, right] = [(fix.lat - before.lat) * share, wrapLongitude(fix.lng - before.lng) * share]
    const north = up / latPlusMeter(0, 1)
    const east = right / lngPlusMeter(before.lat, 0, 1)
    const stepKmh = passed ? (Math.hypot(north, east) / passed) * 3600 : 0
    const kmh = between(before.kmh, stepKmh, share)
    const heading = north || east ? Math.atan2(-east, north) : 0
    return {
      lat: before.lat + up,
      lng: wrapLongitude(before.lng + right),
      millis,
      kmh,
      direction:
        kmh < SLOWEST_KMH
          ? before.direction
          : wrapAngle(before.direction + share * wrapAngle(heading - before.direction)),
    }
  }
}
