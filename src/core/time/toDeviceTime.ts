import { deviceClock } from './hearBackendTime'
import { parseTimestampMs } from './parseTimestampMs'

/**
 * What the clock of this device shows at a time that the backend has given. For what must not end early or seem old on a
 * phone whose clock is wrong.
 */
export const toDeviceTime = (timestamp: string | number): number =>
  parseTimestampMs(timestamp) + deviceClock.aheadMs
