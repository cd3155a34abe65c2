import { deviceClock } from './hearBackendTime'
import { parseTimestampMs } from './parseTimestampMs'

/**
 * What this device's clock shows at one of the backend's times. For things that must not end early or seem old on a
 * phone whose clock is wrong.
 */
export const toDeviceTime = (timestamp: string | number): number =>
  parseTimestampMs(timestamp) + deviceClock.aheadMs
