import type { DevicePosition } from './CurrentLocationContext'

/** Whether people share only their approximate location, which can be kilometres off. iPhones give no other sign. */
export const isApproximate = (position?: DevicePosition) => (position?.accuracy ?? 0) > 500

/**
 * Whether somebody who seems to be too far from a place may be near enough after all, since the device only knows
 * roughly where they are.
 */
export const mayBeNearer = (position: DevicePosition | undefined, distanceKm: number, allowedKm: number) =>
  isApproximate(position) && distanceKm - position!.accuracy! / 1000 <= allowedKm
