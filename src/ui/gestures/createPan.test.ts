import { afterEach, expect, it, vi } from 'vitest'
import { createPan, type PanDetail } from './createPan'

afterEach(() => document.body.replaceChildren())

function start(onEnd: (detail: PanDetail) => void = () => {}) {
  document.body.innerHTML = '<main><section></section></main>'
  const page = document.querySelector('section')!
  const stop = createPan(page, { gestureName: 'test', direction: 'x', onStart() {}, onMove() {}, onEnd })
  const touch = (type: string, x: number) => {
    const touches = [{ clientX: 100 + x, clientY: 100 }]
    const event = Object.assign(new Event(type, { bubbles: true, cancelable: true }), {
      touches,
      changedTouches: touches,
    })
    page.dispatchEvent(event)
    return event.defaultPrevented
  }
  return { touch, stop }
}

it.each([
  ['lets a finger that trembles tap', [1, 4, -3], [false, false, false]],
  ['keeps the page from scrolling while a finger pulls', [2, 9, 40], [false, true, true]],
])('%s', (_, way, isPrevented) => {
  const { touch, stop } = start()
  touch('touchstart', 0)
  expect(way.map((x) => touch('touchmove', x))).toEqual(isPrevented)
  stop()
})

it.each([
  ['follows a mouse whose main button is pressed', 0, 1],
  ['does not follow a mouse after a right click', 2, 0],
])('%s', (_, button, times) => {
  const onEnd = vi.fn()
  const { stop } = start(onEnd)
  const page = document.querySelector('section')!
  const move = (type: string, x: number) =>
    page.dispatchEvent(
      Object.assign(new Event(type, { bubbles: true }), { pageX: 100 + x, pageY: 100, button }),
    )
  move('mousedown', 0)
  for (const x of [40, 160]) move('mousemove', x)
  move('mouseup', 160)
  expect(onEnd).toHaveBeenCalledTimes(times)
  stop()
})

it.each([
  ['ends where the person lets go', 'touchend', 160],
  ['ends at its start when the phone takes the finger for its own back gesture', 'touchcancel', 0],
])('%s', (_, type, distance) => {
  const onEnd = vi.fn()
  const { touch, stop } = start(onEnd)
  touch('touchstart', 0)
  for (const x of [40, 160]) touch('touchmove', x)
  touch(type, 160)
  expect(onEnd).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ deltaX: distance }))
  stop()
})
