import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import type { TileReply, TileRequest } from '@/glenmora-maps/tile-worker/tileWorker'
import { TileWorkerPool } from './TileWorkerPool'

class SimulatedWorker {
  requests: TileRequest[] = []
  onmessage = (_: { data: TileReply }) => {}
  onerror = (_: Partial<ErrorEvent>) => {}

  constructor() {
    workers.push(this)
  }

  postMessage(request: TileRequest) {
    this.requests.push(request)
  }

  terminate() {}
}

let workers: SimulatedWorker[]
beforeEach(() => {
  workers = []
  vi.stubGlobal('Worker', SimulatedWorker)
})
afterEach(() => void vi.unstubAllGlobals())

const open = (pool: TileWorkerPool) => pool.ask('decode-bundle', { data: new Uint8Array(1), key: '' })

it('each request gets its own answer, or learns why there is none', async () => {
  const pool = new TileWorkerPool()
  const [first, second] = [open(pool), open(pool)]
  workers[1]!.onmessage({ data: { messageId: 1, error: 'a wrong key' } })
  workers[0]!.onmessage({ data: { messageId: 0, answer: {} } })
  await expect(second).rejects.toThrow('a wrong key')
  expect(await first).toEqual({})
})

it('when a worker doesn’t start, its request fails, and another worker takes its place', async () => {
  const pool = new TileWorkerPool()
  const lost = open(pool)
  workers[0]!.onerror({})
  await expect(lost).rejects.toThrow(/^Error loading /)
  for (let turn = 0; turn < 8; turn++) open(pool)
  expect(workers).toHaveLength(9)
})

it('starts no workers for requests that arrive after the end', () => {
  const pool = new TileWorkerPool()
  open(pool)
  pool.end()
  open(pool)
  expect(workers).toHaveLength(1)
})
