import { expect, journey } from './journey'

journey('cards follow the finger, and the one with the focus moves into view', async ({ page }) => {
  await page.goto('/gallery?only=Steps')
  const cards = page.locator('#Steps li')
  const current = page.getByRole('button', { name: /^Card \d of 4$/ }).and(page.locator('[aria-current]'))
  await cards.first().scrollIntoViewIfNeeded()
  await expect(page.locator('#Steps .swiper-initialized:has(li)')).toBeVisible()

  const { x, y } = (await cards.first().boundingBox())!
  const client = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', way?: number) =>
    client.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: way === undefined ? [] : [{ x: 300 - way, y: y + 20 }],
    })
  await touch('touchStart', 0)
  for (let way = 20; way <= 200; way += 20) await touch('touchMove', way)
  await expect.poll(async () => (await cards.first().boundingBox())!.x).toBeCloseTo(x - 200, 0)
  await touch('touchEnd')
  await expect(current).toHaveAccessibleName('Card 2 of 4')

  for (const card of [2, 3, 4]) {
    if (card === 2) await cards.nth(1).getByRole('button').focus()
    else await page.keyboard.press('Tab')
    await expect(current).toHaveAccessibleName(`Card ${card} of 4`)
    await expect.poll(async () => (await cards.nth(card - 1).boundingBox())!.x).toBeCloseTo(x, 0)
  }
})
