import { Group, Vector3 } from 'three'
import { expect, it } from 'vitest'
import type { Entity } from './framework'
import { OrbitControls } from './OrbitControls'

it('the camera looks at its target, and from lower down the nearer it is', () => {
  const object3D = new Group()
  const controls = new OrbitControls({ object3D } as unknown as Entity)
  const target = new Vector3(1, 0, 2)
  controls.update({ target, minAngle: 30, maxAngle: 90, minDistance: 1, maxDistance: 2 })
  const look = () => {
    controls.tick()
    const way = target.clone().sub(object3D.position)
    // Cameras look along their negative z axis.
    const ahead = object3D.getWorldDirection(new Vector3()).negate()
    expect(ahead.angleTo(way)).toBeCloseTo(0, 3)
    return { distance: way.length(), height: -way.y }
  }
  expect(look()).toEqual({ distance: expect.closeTo(1, 5), height: expect.closeTo(0.5, 5) })
  controls.zoom(0.5)
  expect(look()).toEqual({ distance: expect.closeTo(2, 5), height: expect.closeTo(2, 5) })
})
