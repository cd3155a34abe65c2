import { beforeEach, expect, it, vi } from 'vitest'
import type { Entity } from './framework'
import { Tolvanes } from './Tolvanes'

const fountain = { id: 'fountain', name: 'Fountain', title: '', imageUrl: '', lat: 1, lng: 0 }
const DATA = { primitive: 'town-sign', meters: 1, min: 0, projectTolvanes: true, nearbyTolvanes: true }
const watcher = { setLatLng: vi.fn(), dispose: vi.fn() }
const makeTolvaneWatcher = vi.fn(
  (_: Record<'onVisible' | 'onHidden', (tolvane: typeof fountain) => void>) => watcher,
)
let map: Entity
let distances: number[]

beforeEach(() => {
  vi.clearAllMocks()
  window.QV9 = { Vps: { projectTolvanes: async () => [fountain], makeTolvaneWatcher } }
  map = document.createElement('div') as unknown as Entity
  map.components = {
    'glenmora-map': { life: { sceneMap: { currentView: () => ({ lat: 0, lng: 0, radius: 1 }) } } },
  }
  distances = []
  map.append = (point: Entity) => {
    point.emit = (_, detail) => distances.push((detail as { distance: number }).distance)
    Element.prototype.append.call(map, point)
  }
})

async function start(data = DATA) {
  const tolvanes = new Tolvanes(map)
  await tolvanes.update(data)
  return { tolvanes, ...makeTolvaneWatcher.mock.lastCall![0] }
}

it('tells each point how far away it is, whenever that changes', async () => {
  const { tolvanes } = await start()
  tolvanes.tick()
  tolvanes.tick()
  expect(distances).toEqual([111_319])
  expect(watcher.setLatLng).toHaveBeenCalledWith(0, 0)
})

it('a report without a name never replaces a point that has one, and the project’s points stay', async () => {
  const { onVisible, onHidden } = await start()
  const [point] = map.children
  onVisible({ ...fountain, name: '' })
  onHidden(fountain)
  expect([...map.children]).toEqual([point])
})

it('waits for the AR engine, and finds the points that were there before', async () => {
  const { tolvanes } = await start()
  tolvanes.remove()
  const engine = window.QV9
  window.QV9 = undefined
  await start()
  window.QV9 = engine
  window.dispatchEvent(new Event('xrloaded'))
  await vi.waitFor(() => expect(makeTolvaneWatcher).toHaveBeenCalledTimes(2))
  expect(map.children).toHaveLength(1)
})

it('points that are merely nearby come and go, and get their names later', async () => {
  const { tolvanes, onVisible, onHidden } = await start({ ...DATA, projectTolvanes: false })
  onVisible({ ...fountain, name: '' })
  onVisible(fountain)
  expect(map.querySelectorAll('town-sign[name=Fountain]')).toHaveLength(1)
  onHidden(fountain)
  expect(map.children).toHaveLength(0)
  tolvanes.remove()
  expect(watcher.dispose).toHaveBeenCalledOnce()
})
