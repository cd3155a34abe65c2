import type { Locator } from '@playwright/test'

type Point = [x: number, y: number]

/**
 * Simulates a finger on the screen. It comes down at a point in the element as soon as that rests, and moves by pixels
 * from there.
 */
export async function putFinger(element: Locator, [x, y]: Point) {
  const page = element.page()
  await (await element.elementHandle())!.waitForElementState('stable')
  const { x: left, y: top } = (await element.boundingBox())!
  const session = await page.context().newCDPSession(page)
  const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', points: Point[]) =>
    session.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: points.map(([across, down]) => ({ x: left + across, y: top + down })),
    })
  let [lastX, lastY] = [x, y]
  await send('touchStart', [[x, y]])
  return {
    /** Moves in several steps, as fingers do. */
    async move(across: number, down: number) {
      const [startX, startY] = [lastX, lastY]
      for (let step = 1; step <= 8; step++) {
        lastX = startX + ((x + across - startX) * step) / 8
        lastY = startY + ((y + down - startY) * step) / 8
        await send('touchMove', [[lastX, lastY]])
      }
    },
    lift: () => send('touchEnd', []),
  }
}

/** Two fingers come down beside a point in the element, and move until they are `to` pixels apart. */
export async function pinch(element: Locator, [x, y]: Point, { from, to }: { from: number; to: number }) {
  const page = element.page()
  const { x: left, y: top } = (await element.boundingBox())!
  const session = await page.context().newCDPSession(page)
  const send = (type: 'touchStart' | 'touchMove', distance: number) =>
    session.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: [-1, 1].map((side, id) => ({ x: left + x + (side * distance) / 2, y: top + y, id })),
    })
  await send('touchStart', from)
  for (let step = 1; step <= 8; step++) await send('touchMove', from + ((to - from) * step) / 8)
  await session.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
}
