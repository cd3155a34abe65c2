import { expect, it, vi } from 'vitest'
import { SceneMap } from './SceneMap'

it.each([
  [(map: SceneMap) => map.view(85.06, 0), /^Invalid lat: 85.06, lng: 0 for view/],
  [(map: SceneMap) => map.mapPointAdd(120, 10, 1, 0), /^Invalid lat: 120, lng: 10 for map point/],
  [(map: SceneMap) => map.viewRadius(0), /^Invalid radius:/],
  [(map: SceneMap) => map.viewRadius(2_000_001), /^Invalid radius:/],
  [(map: SceneMap) => map.viewRadius(Number.NaN), /^Invalid radius:/],
])('reports invalid values, and stays as it is: %s', (act, message) => {
  const logged = vi.spyOn(console, 'error').mockImplementation(() => {})
  const map = new SceneMap()
  map.view(1, 2)
  map.viewRadius(3)
  act(map)
  expect(logged.mock.lastCall![0]).toMatch(message)
  expect(map.currentView()).toEqual({ lat: 1, lng: 2, radius: 3 })
})
