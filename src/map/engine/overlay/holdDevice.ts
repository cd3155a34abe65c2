import type { Device } from '@luma.gl/core'

/**
 * Keeps the WebGL device of an overlay to release it later. deck.gl itself keeps it for as long as the page is open,
 * and browsers allow a page only a few.
 */
export function holdDevice() {
  let held: Device | undefined
  return {
    onDeviceInitialized(device: Device) {
      held = device
    },
    /** deck.gl lets people tab to its canvas, where nothing answers a key. */
    onLoad() {
      const canvas = held?.canvasContext?.canvas
      if (canvas instanceof HTMLCanvasElement) canvas.tabIndex = -1
    },
    releaseDevice() {
      held?.canvasContext?.destroy()
      held?.loseDevice()
    },
  }
}
