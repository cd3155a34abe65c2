import { expect, it } from 'vitest'
import type { UsedIcon } from './IconFrame'
import { EMPTY_PACKING, type IconPacking, packIcons } from './packIcons'

const LARGEST = 4096

const use = (from: number, to: number, url = 'photo') =>
  new Map<string, UsedIcon>(
    Array.from({ length: to - from }, (_, n) => [
      `${from + n}`,
      { url: `${url}-${from + n}`, width: 36, height: 36, source: null, sourceIndex: n },
    ]),
  )

const pack = (packing: IconPacking, used: Map<string, UsedIcon>) => packIcons(packing, used, LARGEST)

it.each([
  [14, 128],
  [15, 256],
])('%i icons of 36 pixels need a texture %i texels high', (count, height) => {
  const { icons, ...packing } = pack(EMPTY_PACKING, use(0, count))
  expect(packing.height).toBe(height)
  const last = { x: ((count - 1) % 14) * 72, y: count > 14 ? 72 : 0, width: 72, height: 72 }
  expect(icons.get(`${count - 1}`)).toMatchObject(last)
})

it('icons keep their places in the texture, until unused ones leave too little room', () => {
  const first = pack(EMPTY_PACKING, use(0, 10))
  const second = pack(first, use(8, 14))
  expect(second.icons.get('8')).toEqual(first.icons.get('8'))
  expect(second.icons.has('0')).toBe(true)

  const third = pack(second, use(12, 16))
  expect([...third.icons.keys()]).toEqual(['12', '13', '14', '15'])
  expect(third.height).toBe(128)
})

it('moving far across the map needs no larger texture than the icons that are visible at one time', () => {
  let packing = EMPTY_PACKING
  for (let step = 0; step < 200; step++) {
    const seen = use(step * 10, step * 10 + 40)
    packing = pack(packing, seen)
    expect(packing.height).toBeLessThanOrEqual(256)
    const places = [...seen.keys()].map((key) => packing.icons.get(key))
    expect(new Set(places.map((icon) => `${icon?.x} ${icon?.y}`)).size).toBe(40)
  }
})

it('leaves out icons that don’t fit into the device’s largest texture', () => {
  const packing = packIcons(EMPTY_PACKING, use(0, 100), 256)
  expect(packing).toMatchObject({ height: 256, icons: { size: 3 * 14 } })
  expect(packIcons(packing, use(90, 100), 256).icons.size).toBe(10)
})

it('an icon whose picture has changed keeps its place', () => {
  const packing = pack(EMPTY_PACKING, use(0, 3))
  const changed = pack(packing, use(1, 2, 'newer'))
  expect(changed.icons.get('1')).toEqual({ ...packing.icons.get('1'), url: 'newer-1', sourceIndex: 0 })
})
