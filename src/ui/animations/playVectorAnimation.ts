import { DotLottieWorker } from '@lottiefiles/dotlottie-web'
import playerUrl from '@lottiefiles/dotlottie-web/dotlottie-player.wasm?url'
import { logError } from '@/core/reporting/logError'
import { prefersReducedMotion } from '../motion/motion'
import type { VectorAnimation } from './VectorAnimation'

let player: Promise<void> | null = null

/**
 * Gives the worker its WebAssembly file. Otherwise, the library would download it from somebody else's server, and
 * report a missing network as its own fault.
 */
export function loadPlayer(): Promise<void> {
  player ??= fetch(playerUrl)
    .then((response) => {
      if (!response.ok) throw new Error(`The player of animations answered ${response.status}`)
      return response.blob()
    })
    .then((file) => DotLottieWorker.setWasmUrl(URL.createObjectURL(file)))
    .catch((error) => {
      player = null
      throw error
    })
  return player
}

export interface PlayOptions {
  data: VectorAnimation
  loop: boolean
  isSharp: boolean
}

/** Plays an animation until the returned function is called. Needs the player to be loaded. All share one worker. */
export function playVectorAnimation(box: HTMLElement, { data, loop, isSharp }: PlayOptions): () => void {
  // The canvas is handed over to the worker for good, so each animation needs a new one.
  const canvas = document.createElement('canvas')
  box.append(canvas)
  const player = new DotLottieWorker({
    canvas,
    data: JSON.stringify(data),
    loop,
    autoplay: !prefersReducedMotion(),
    workerId: 'vector-animations',
    useFrameInterpolation: false,
    renderConfig: { devicePixelRatio: isSharp ? window.devicePixelRatio : 1, autoResize: true },
  })
  const report = ({ error }: { error: Error }) =>
    logError('play', 'playVectorAnimation', 'playVectorAnimation', error)
  player.addEventListener('loadError', report)
  player.addEventListener('renderError', report)
  player.addEventListener('load', () => {
    // The player can only be destroyed once it has loaded.
    if (!canvas.isConnected) player.destroy()
    else if (prefersReducedMotion()) player.setFrame(data.op - data.ip - 1)
  })
  return () => {
    canvas.remove()
    player.destroy()
  }
}
