import type { QuillmarBackgroundLocationPlugin } from '../../../../src/core/device/QuillmarBackgroundLocation'
import type { Phone, Simulated } from '../Phone'

/** The phone tells the backend by itself where it is, until the share is stopped. */
export const activeShare = (_phone: Phone) =>
  ({
    startActiveShare: () => {},
    stopActiveShare: () => {},
  }) satisfies Simulated<QuillmarBackgroundLocationPlugin>
