import { afterEach, expect, it, vi } from 'vitest'
import { TileWorkerPool } from './TileWorkerPool'

const started: SilentWorker[] = []

class SilentWorker {
  onerror?: () => void
  postMessage = vi.fn()
  terminate = vi.fn()
  constructor() {
    started.push(this)
  }
}

afterEach(() => void vi.unstubAllGlobals())

it('replaces a worker that has failed, and starts none for what arrives after the end', async () => {
  vi.stubGlobal('Worker', SilentWorker)
  const pool = new TileWorkerPool()
  const ask = () => pool.ask('decode-bundle', { data: new Uint8Array(1), key: '' })
  const asked = ask()
  started[0]!.onerror!()
  await expect(asked).rejects.toThrow('has not started')
  expect(started[0]!.terminate).toHaveBeenCalledOnce()

  for (let turn = 1; turn <= 8; turn++) void ask()
  expect(started).toHaveLength(9)
  pool.end()
  for (const worker of started) expect(worker.terminate).toHaveBeenCalledOnce()
  void ask()
  expect(started).toHaveLength(9)
})
