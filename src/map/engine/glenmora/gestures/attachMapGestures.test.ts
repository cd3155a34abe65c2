import { expect, it, vi } from 'vitest'
import { EventEmitter } from '@/core/events/EventEmitter'
import type { View } from '../tiles/tileMath'
import { attachMapGestures } from './attachMapGestures'

it('the ground follows a finger, and comes nearer when the wheel is turned forwards', () => {
  vi.useFakeTimers({ toFake: ['requestAnimationFrame'] })
  const element = document.createElement('div')
  Object.defineProperties(element, { clientWidth: { value: 400 }, clientHeight: { value: 200 } })
  element.setPointerCapture = () => {}
  let view: View = { lat: 0, lng: 0, radius: 1113.2 }
  const map = {
    currentView: () => view,
    view: (lat: number, lng: number) => {
      view = { ...view, lat, lng }
    },
    viewRadius: (radius: number) => {
      view = { ...view, radius }
    },
  }
  const events = new EventEmitter()
  const onClick = vi.fn()
  events.on('click', onClick)
  attachMapGestures(element, map, events)

  const point = (type: string, clientX: number, clientY: number) =>
    element.dispatchEvent(new PointerEvent(type, { clientX, clientY, buttons: 1 }))
  point('pointerdown', 100, 100)
  point('pointermove', 200, 50)
  expect(view.lng).toBeCloseTo(-0.01, 5)
  expect(view.lat).toBeCloseTo(-0.005, 5)
  point('pointerup', 200, 50)

  element.dispatchEvent(new WheelEvent('wheel', { deltaY: -100 }))
  vi.advanceTimersByTime(2000)
  expect(view.radius).toBeLessThan(1000)

  point('pointerdown', 100, 50)
  point('pointerup', 100, 50)
  element.dispatchEvent(new MouseEvent('click', { clientX: 100, clientY: 50 }))
  expect(onClick).toHaveBeenCalledWith({ clickData: { x: 100, y: 50, relativeX: 0.25, relativeY: 0.25 } })
  vi.useRealTimers()
})
