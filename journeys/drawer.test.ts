import { expect, journey } from './journey'
import { putFinger } from './touch'

journey(
  'a finger scrolls a drawer’s list, and moves the drawer from the list’s top',
  async ({ page, expectedErrors }) => {
    expectedErrors.push(/always fails/, /404/)
    await page.goto('/gallery#Drawer')
    await page.getByRole('button', { name: 'A long list' }).click()
    const title = page.getByText('Gyms near you')
    const getTop = () => title.evaluate((element) => Math.round(element.getBoundingClientRect().top))
    const getScroll = () => title.evaluate((element) => element.parentElement!.parentElement!.scrollTop)
    const drag = async (from: number, distance: number) => {
      const finger = await putFinger(page.locator('body'), [195, from])
      await finger.move(2, distance)
      await page.waitForTimeout(100)
      await finger.lift()
    }
    // 55 % of the screen, then 85 %, with the paddings above the title.
    const INITIAL = 844 - Math.floor(844 * 0.55) + 26
    const EXPANDED = 844 - Math.floor(844 * 0.85) + 26
    await expect.poll(getTop).toBe(INITIAL)

    await drag(700, -60)
    await expect.poll(getTop).toBe(INITIAL)
    await drag(700, -150)
    await expect.poll(getTop).toBe(EXPANDED)
    expect(await getScroll()).toBe(0)

    await drag(700, -300)
    await expect.poll(getScroll).toBeGreaterThan(200)
    const scrolled = await getTop()
    await drag(400, 100)
    await expect.poll(getTop).toBeGreaterThan(scrolled + 50)

    await title.evaluate((element) => element.parentElement!.parentElement!.scrollTo(0, 0))
    await drag(400, 250)
    await expect.poll(getTop).toBeGreaterThan(844)
    expect(await getScroll()).toBe(0)
  },
)
