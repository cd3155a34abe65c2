import { TimeMs } from '@/core/time/TimeMs'

const PATIENCE_MS = 3 * TimeMs.SECOND

/**
 * A browser that has dropped a WebGL context usually restores it, but not always. `onGone` is called if it doesn't. The
 * returned function stops watching.
 */
export function watchContext(canvas: HTMLCanvasElement, onGone: () => void): () => void {
  const listening = new AbortController()
  let timer = 0
  const wait = () => {
    // While the page is hidden, there is nothing to come back for.
    timer = window.setTimeout(() => (document.hidden ? wait() : onGone()), PATIENCE_MS)
  }
  canvas.addEventListener('webglcontextlost', wait, { signal: listening.signal })
  canvas.addEventListener('webglcontextrestored', () => clearTimeout(timer), { signal: listening.signal })
  return () => {
    listening.abort()
    clearTimeout(timer)
  }
}
