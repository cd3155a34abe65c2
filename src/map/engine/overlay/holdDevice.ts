import type { Device } from '@luma.gl/core'

/**
 * Holds what an overlay has of the graphics processor. deck.gl itself keeps that for as long as the page is open, and a page
 * that opens one map after another may have only a few.
 */
export function holdDevice() {
  let held: Device | undefined
  return {
    onDeviceInitialized(device: Device) {
      held = device
    },
    releaseDevice() {
      held?.canvasContext?.destroy()
      held?.loseDevice()
    },
  }
}
