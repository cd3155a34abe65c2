import { deviceClock } from './hearBackendTime'

/** What time it is for the backend, to compare with the times that it gives, and to tell it. */
export const getBackendNow = (): number => Date.now() - deviceClock.aheadMs
