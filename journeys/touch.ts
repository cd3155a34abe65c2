import type { Locator, Page } from '@playwright/test'
import { untilLoaded } from './untilLoaded'

type Point = [x: number, y: number]

/** Drawers and slides follow a finger once the code for that has loaded. */
export const untilGesturesLoaded = (page: Page) => untilLoaded(page, 'createPan')

/** Taps twice in one go. The runner's own double-click waits for the page in between, which can take a long time. */
export async function doubleTap(element: Locator): Promise<void> {
  await element.hover()
  const { mouse } = element.page()
  await Promise.all([mouse.down(), mouse.up(), mouse.down({ clickCount: 2 }), mouse.up({ clickCount: 2 })])
}

/**
 * Simulates a finger on the screen. It touches a point in the element once the element has stopped moving, and moves by
 * pixels from there.
 */
export async function touchDown(element: Locator, [x, y]: Point) {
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

/** Puts two fingers down on either side of a point in the element, and moves them until they are `to` pixels apart. */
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

/**
 * Taps twice, as impatient people do: the second tap hits what the first one has opened. The touches have their own
 * timestamps, so they count as a double tap however long that takes.
 */
export async function tapTwice(element: Locator, result: Locator) {
  const page = element.page()
  await (await element.elementHandle())!.waitForElementState('stable')
  const { x, y, width, height } = (await element.boundingBox())!
  const session = await page.context().newCDPSession(page)
  const touchPoints = [{ x: x + width / 2, y: y + height / 2 }]
  const tap = async (timestamp: number) => {
    await session.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints, timestamp })
    await session.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [], timestamp })
  }
  const start = Date.now() / 1000
  await tap(start)
  await result.waitFor()
  await (await result.elementHandle())!.waitForElementState('stable')
  const click = await page.evaluateHandle(() => ({
    isHeard: new Promise((hear) => window.addEventListener('click', hear, { capture: true, once: true })),
  }))
  await tap(start + 0.2)
  await click.evaluate(async ({ isHeard }) => void (await isHeard))
}
