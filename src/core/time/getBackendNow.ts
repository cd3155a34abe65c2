import { deviceClock } from './hearBackendTime'

/** The current time by the backend's clock, to compare with its times or to send to it. */
export const getBackendNow = (): number => Date.now() - deviceClock.aheadMs
