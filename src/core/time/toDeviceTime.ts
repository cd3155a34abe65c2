import { deviceClock } from './hearBackendTime'
import { parseTimestampMs } from './parseTimestampMs'

/**
 * What the clock of this device will show at a time that the backend has given. For what must not end early or late on a
 * phone whose clock is wrong.
 */
export const toDeviceTime = (timestamp: string | number): number =>
  parseTimestampMs(timestamp) + deviceClock.aheadMs
