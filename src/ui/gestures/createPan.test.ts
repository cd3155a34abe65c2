import { afterEach, expect, it } from 'vitest'
import { createPan } from './createPan'

afterEach(() => document.body.replaceChildren())

it.each([
  ['lets a finger that trembles tap', [1, 4, -3], [false, false, false]],
  ['keeps the page from scrolling while a finger pulls', [2, 9, 40], [false, true, true]],
])('%s', (_, way, isPrevented) => {
  document.body.innerHTML = '<main><section></section></main>'
  const page = document.querySelector('section')!
  const handlers = { onStart() {}, onMove() {}, onEnd() {} }
  const stop = createPan(page, { gestureName: 'test', direction: 'x', ...handlers })
  const touch = (type: string, x: number) => {
    const touches = [{ clientX: 100 + x, clientY: 100 }]
    const event = Object.assign(new Event(type, { bubbles: true, cancelable: true }), {
      touches,
      changedTouches: touches,
    })
    page.dispatchEvent(event)
    return event.defaultPrevented
  }
  touch('touchstart', 0)
  expect(way.map((x) => touch('touchmove', x))).toEqual(isPrevented)
  stop()
})
