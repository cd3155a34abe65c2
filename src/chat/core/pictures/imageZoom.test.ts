import { expect, it } from 'vitest'
import { followFingers, settle, type Zoom } from './imageZoom'

const whole: Zoom = { scale: 1, x: 0, y: 0 }
const twice: Zoom = { scale: 2, x: -100, y: -50 }
const grip = (x: number, y: number, spread = 0) => ({ x, y, spread })

it.each<[string, Zoom, ReturnType<typeof grip>, ReturnType<typeof grip>, Zoom]>([
  ['fingers that move twice as far apart', whole, grip(100, 50, 80), grip(100, 50, 160), twice],
  [
    'fingers that move half as far apart',
    { ...twice, scale: 3 },
    grip(0, 0, 80),
    grip(0, 0, 40),
    { scale: 2, x: -67, y: -33 },
  ],
  ['fingers that move together', twice, grip(100, 50, 80), grip(90, 70, 80), { scale: 2, x: -110, y: -30 }],
  ['fingers that move very far apart', whole, grip(10, 0, 10), grip(10, 0, 500), { scale: 5, x: -40, y: 0 }],
  ['fingers that move very close together', twice, grip(100, 50, 300), grip(100, 50, 10), whole],
  ['one finger', twice, grip(10, 10), grip(200, 15), { scale: 2, x: 90, y: -45 }],
])('a picture follows %s', (_, start, from, to, expected) => {
  const { scale, x, y } = followFingers(start, from, to)
  expect({ scale, x: Math.round(x), y: Math.round(y) }).toEqual(expected)
})

const place = { start: 50, size: 100 }
const room = { start: 0, size: 300 }

it.each([
  ['small enough for its room', { start: -20, size: 100 }, 50],
  ['larger than its place, which is near the edge of the room', { start: 90, size: 280 }, 0],
  ['too large, with a gap before it', { start: 40, size: 400 }, 0],
  ['too large, with a gap after it', { start: -200, size: 400 }, -100],
  ['too large, without a gap', { start: -30, size: 400 }, -30],
])('a picture that is %s comes to rest', (_, picture, expected) => {
  expect(settle(picture, place, room)).toBe(expected)
})
