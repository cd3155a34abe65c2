import type { Device } from '@luma.gl/core'

/**
 * Keeps the WebGL device of an overlay to release it later. deck.gl itself keeps it for as long as the page is open,
 * and browsers allow a page only a few.
 */
export function holdDevice(mapDiv: HTMLElement) {
  let held: Device | undefined
  let isShown = true
  let frame = 0
  let drawNext: FrameRequestCallback | undefined
  const awaitFrame = () => {
    cancelAnimationFrame(frame)
    if (isShown && drawNext) frame = requestAnimationFrame(drawNext)
  }
  const resizing = new ResizeObserver(() => {
    isShown = mapDiv.clientWidth > 0
    awaitFrame()
  })
  resizing.observe(mapDiv)
  return {
    onDeviceInitialized(device: Device) {
      held = device
    },
    /** deck.gl lets people tab to its canvas, where nothing answers a key. */
    onLoad() {
      const canvas = held?.canvasContext?.canvas
      if (canvas instanceof HTMLCanvasElement) canvas.tabIndex = -1
    },
    /**
     * In every frame, deck.gl looks whether there is something to draw. Behind another page of the app, where the map has
     * no size, it waits until the map is back.
     */
    animationFrameProvider: {
      requestAnimationFrame(callback: FrameRequestCallback) {
        drawNext = callback
        awaitFrame()
        return 1
      },
      cancelAnimationFrame() {
        drawNext = undefined
        cancelAnimationFrame(frame)
      },
    },
    releaseDevice() {
      resizing.disconnect()
      held?.canvasContext?.destroy()
      held?.loseDevice()
    },
  }
}
