import type { GifFrame } from './GifFrame'

/** More would slow down the video and the page. */
const MAX_WORKERS = 4

const END_OF_GIF = Uint8Array.of(0x3b)

/** Writes a GIF while its frames are still coming in, outside the page's own thread. */
export class GifEncoder {
  /** Rejects when the code of a worker can't be loaded, or throws. Otherwise, it stays pending. */
  readonly failure: Promise<never>
  private readonly frames: Promise<Uint8Array<ArrayBuffer>>[] = []
  private readonly workers = Array.from(
    { length: Math.min(MAX_WORKERS, navigator.hardwareConcurrency) },
    () => new Worker(new URL('./gifFrameWorker.ts', import.meta.url), { type: 'module' }),
  )

  constructor() {
    this.failure = new Promise((_, reject) => {
      for (const worker of this.workers) worker.onerror = reject
    })
  }

  add(image: ImageBitmap): void {
    const { port1, port2 } = new MessageChannel()
    const isFirst = this.frames.length === 0
    const frame: GifFrame = { image, isFirst, answer: port2 }
    this.workers[this.frames.length % this.workers.length]!.postMessage(frame, [image, port2])
    this.frames.push(
      new Promise((resolve) => {
        port1.onmessage = ({ data }) => resolve(data)
      }),
    )
  }

  async finish(): Promise<Blob> {
    return new Blob([...(await Promise.all(this.frames)), END_OF_GIF], { type: 'image/gif' })
  }

  close(): void {
    for (const worker of this.workers) worker.terminate()
  }
}
