import type { TileReply, TileRequests } from '@/glenmora-maps/tile-worker/tileWorker'
import { createTileWorker } from './createTileWorker'
import { getMapLibraryConfig } from './mapLibraryConfig'

const WORKERS = 8

interface Waiting {
  worker: Worker
  resolve: (answer: never) => void
  reject: (error: Error) => void
}

/** Opens bundles and builds geometry outside the page's own thread. */
export class TileWorkerPool {
  private readonly workers: (Worker | undefined)[] = []
  private readonly waiting = new Map<number, Waiting>()
  private count = 0
  private hasEnded = false

  private start(index: number): Worker {
    const worker = createTileWorker()
    worker.onmessage = ({ data: { messageId, answer, error } }: MessageEvent<TileReply>) => {
      const { resolve, reject } = this.waiting.get(messageId)!
      this.waiting.delete(messageId)
      if (error) reject(new Error(error))
      else resolve(answer as never)
    }
    // Its script has not loaded. The next request whose turn it is starts another one.
    worker.onerror = ({ message = '' }) => {
      worker.terminate()
      this.workers[index] = undefined
      for (const [messageId, { worker: asked, reject }] of this.waiting) {
        if (asked !== worker) continue
        this.waiting.delete(messageId)
        reject(new Error(`Error loading ${getMapLibraryConfig().workerUrl}, ${message}`))
      }
    }
    this.workers[index] = worker
    return worker
  }

  /**
   * The workers take turns. The bytes in `data` belong to them afterwards. After the end, requests get no answer, as
   * they would start workers that nobody ends.
   */
  ask<Kind extends keyof TileRequests>(
    kind: Kind,
    question: TileRequests[Kind]['question'],
  ): Promise<TileRequests[Kind]['answer']> {
    if (this.hasEnded) return new Promise(() => {})
    const messageId = this.count++
    const index = messageId % WORKERS
    const worker = this.workers[index] ?? this.start(index)
    worker.postMessage({ messageId, kind, ...question }, [question.data.buffer])
    return new Promise((resolve, reject) => this.waiting.set(messageId, { worker, resolve, reject }))
  }

  end(): void {
    this.hasEnded = true
    for (const worker of this.workers) worker?.terminate()
    this.waiting.clear()
  }
}
