import type { Page } from '@playwright/test'
import { expectSubscribed } from './expectSubscribed'
import { expect, IN_GRIMHOLLOW, journey } from './journey'

/** Simulates a finger on the list with the browser's own touch events. */
async function touchList(page: Page) {
  const client = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd' | 'touchCancel', y?: number) =>
    client.send('Input.dispatchTouchEvent', { type, touchPoints: y === undefined ? [] : [{ x: 200, y }] })
  return {
    async pull(distance: number) {
      await touch('touchStart', 200)
      for (let way = 20; way <= distance; way += 20) await touch('touchMove', 200 + way)
    },
    release: () => touch('touchEnd'),
    cancel: () => touch('touchCancel'),
  }
}

journey(
  'a finger pulls new conversations down',
  IN_GRIMHOLLOW,
  async ({ page, backend, openApp, isInGrimhollow, expectedErrors }) => {
    const QUERY = 'DmConnectionLoaderQuery'
    const { channels } = backend.data.chat
    const countAsked = () => backend.control.getReceived(QUERY).length
    // After a slow start, the app would ask again for what it may have missed.
    await page.clock.setFixedTime(Date.now())
    await openApp('/messages', { phone: 'android' })
    const group = channels.find(({ name }) => name)!
    const first = page.getByText(group.name, { exact: true })
    await expect(first).toBeVisible()
    await expectSubscribed(backend, 'ada')
    const getTop = async () => (await first.boundingBox())!.y
    const top = await getTop()
    const finger = await touchList(page)

    // The list moves two fifths as far as the finger. After a pull that is too short or cancelled, it goes back.
    await finger.pull(160)
    await expect.poll(getTop).toBe(top + 64)
    await finger.release()
    await expect.poll(getTop).toBe(top)
    await finger.pull(300)
    await finger.cancel()
    await expect.poll(getTop).toBe(top)
    expect(countAsked()).toBe(1)

    channels.unshift({ ...group, id: 'new', name: 'Lantern Parade' })
    await finger.pull(200)
    await finger.release()
    await expect(page.getByText('Lantern Parade')).toBeVisible()
    const getImpacts = () =>
      page.evaluate(() =>
        window
          .simulatedPhone!.calls.filter(({ method }) => method === 'Haptics.impact')
          .map(({ options }) => options),
      )
    // Only the phone app has haptics.
    if (!isInGrimhollow) await expect.poll(getImpacts).toEqual([{ style: 'LIGHT' }, { style: 'MEDIUM' }])
    expect(countAsked()).toBe(2)

    // If the request fails, the previous content stays.
    expectedErrors.push(/500/, /DmConnectionLoaderQuery/)
    backend.control.answer(QUERY, { status: 500 })
    await page.clock.fastForward(3000)
    await finger.pull(200)
    await finger.release()
    if (!isInGrimhollow) await expect.poll(async () => (await getImpacts()).length).toBe(4)
    await expect.poll(countAsked).toBe(3)
    await expect(first).toBeVisible()
    await expect(page.getByText('Lantern Parade')).toBeVisible()
  },
)
