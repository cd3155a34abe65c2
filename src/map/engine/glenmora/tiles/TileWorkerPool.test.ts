import { afterEach, expect, it, vi } from 'vitest'
import { TileWorkerPool } from './TileWorkerPool'

const started: FakeWorker[] = []
class FakeWorker {
  onerror?: (event: Event) => void
  constructor() {
    started.push(this)
  }
  postMessage() {}
  terminate() {}
}

afterEach(() => void vi.unstubAllGlobals())

it('says when a worker has not loaded, and starts none for what arrives after the end', async () => {
  vi.stubGlobal('Worker', FakeWorker)
  const pool = new TileWorkerPool()
  const ask = () => pool.ask('decode-bundle', { data: new Uint8Array(1), key: '' })
  const answer = ask()
  started[0]!.onerror!(new Event('error'))
  await expect(answer).rejects.toThrow(/^Error loading /)
  pool.end()
  ask()
  expect(started).toHaveLength(1)
})
