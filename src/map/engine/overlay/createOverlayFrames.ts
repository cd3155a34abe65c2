import type { Layer } from '@deck.gl/core'
import type { MapAdapter } from '../providers/MapAdapter'
import type { StartDrawing } from './DeckOverlay'

/** For this long after something was drawn, every frame may bring more of it. */
const DRAWING_MS = 500
/** Then there is a pause before each frame. That is soon enough for pictures that have yet to load. */
const PAUSE_MS = 200

/**
 * deck.gl asks for every frame, just to see whether there is something to draw. Here, it gets fewer while there is
 * nothing, and none while another page of the app is in front, as the map then has no size.
 */
export function createOverlayFrames<Content>(
  map: MapAdapter,
  startDrawing: StartDrawing<Content>,
  onAfterRender: () => void,
) {
  const div = map.getDiv()
  let isShown = true
  let lastDrawn = Number.POSITIVE_INFINITY
  let awaited: FrameRequestCallback | undefined
  let frame = 0
  let pause = 0
  let animate: FrameRequestCallback | undefined

  const cancel = () => {
    cancelAnimationFrame(frame)
    clearTimeout(pause)
  }
  const look = (time: number) => {
    const callback = awaited
    awaited = undefined
    animate?.(time)
    callback?.(time)
  }
  const lookSoon = () => {
    cancel()
    if (awaited && isShown) frame = requestAnimationFrame(look)
  }
  const resizing = new ResizeObserver(() => {
    isShown = div.clientWidth > 0
    lookSoon()
  })
  resizing.observe(div)

  return {
    /** For deck.gl. */
    frameProps: {
      animationFrameProvider: {
        requestAnimationFrame(callback: FrameRequestCallback) {
          awaited = callback
          if (performance.now() - lastDrawn < DRAWING_MS) lookSoon()
          else pause = window.setTimeout(lookSoon, PAUSE_MS)
          return 1
        },
        cancelAnimationFrame() {
          awaited = undefined
          cancel()
        },
      },
      onAfterRender() {
        lastDrawn = performance.now()
        onAfterRender()
      },
    },
    /** `show` hands the layers to deck.gl. */
    start(show: (layers: Layer[]) => void) {
      const drawing = startDrawing(map, (layers) => {
        show(layers)
        lookSoon()
      })
      animate = drawing.animate
      return drawing.draw
    },
    stop: () => resizing.disconnect(),
  }
}
