import { expect, journey } from './journey'
import { openOnPhone, phoneOf } from './simulated'
import { touchDown, untilGesturesLoaded } from './touch'

journey('a post opens large, and its place leads to it on the map', async ({ page, backend }) => {
  const permissions = { geolocation: 'granted' } as const
  await openOnPhone(page, 'ios', { ...phoneOf(backend, 'ada'), permissions }, '/activity-center')
  const posts = page.getByRole('article')
  const text = posts.first().getByRole('button').last()
  const words = await text.innerText()
  await text.click()
  const post = page.getByRole('dialog')
  await post.getByText(words).waitFor()
  await post.getByRole('button', { name: ', ' }).click()

  await expect(page).toHaveURL(/\/map\?.*mapObjId=post-/)
  // Without a graphics card, the map is slow to draw.
  await expect(page.getByRole('region', { name: 'Selected' })).toContainText(words, { timeout: 40_000 })
  await expect(post).toBeHidden()

  await page.getByRole('button', { name: 'List' }).click()
  await posts.nth(1).getByRole('button').last().click()
  await post.getByRole('button', { name: 'More options' }).waitFor()
})

journey(
  'people who don’t play Morletta hear why they can’t see a post on its map',
  async ({ page, backend }) => {
    backend.data.gameProfiles.get('ada').gameProfiles = []
    const permissions = { geolocation: 'granted' } as const
    await openOnPhone(page, 'ios', { ...phoneOf(backend, 'ada'), permissions }, '/activity-center')
    await page.getByRole('article').first().getByRole('button').last().click()
    await page.getByRole('dialog').getByRole('button', { name: ', ' }).click()
    await page.getByText('Download Morletta to use this feature').waitFor()
  },
)

journey('a finger scrolls a long post, and pulls it back into its card', async ({ page, backend }) => {
  await page.setViewportSize({ width: 320, height: 568 })
  const permissions = { geolocation: 'granted' } as const
  await openOnPhone(page, 'ios', { ...phoneOf(backend, 'ada'), permissions }, '/activity-center')
  const card = page.getByRole('article').first()
  await card.waitFor()
  for (const object of backend.data.mapObjects.known.values())
    if (object?.post) Object.assign(object.post, { body: 'The lamps came on one by one. '.repeat(10) })
  await page.reload()
  const thumbnail = card.locator('img').last()
  const post = page.getByRole('dialog')
  const text = post.getByText('The lamps')
  const open = () => card.getByRole('button').last().tap()
  const pull = async (distance: number) => {
    const finger = await touchDown(post, [160, 250])
    await finger.move(0, distance)
    await finger.lift()
  }
  const findRestingTop = async () => {
    await (await text.elementHandle())!.waitForElementState('stable')
    return (await text.boundingBox())!.y
  }
  await open()
  await untilGesturesLoaded(page)
  let restingTop = await findRestingTop()
  const getTop = async () => Math.round((await text.boundingBox())!.y - restingTop)

  await pull(120)
  await expect.poll(getTop).toBe(0)
  // It can be scrolled once it has come to rest, a moment after it seems to.
  await expect(post.locator('[data-moving]')).toHaveCount(0)
  await pull(-150)
  await expect.poll(getTop).toBeLessThan(-100)
  await pull(90)
  await expect.poll(getTop).toBeGreaterThan(-100)
  await expect(thumbnail).toBeHidden()
  await text.evaluate((element) => element.scrollIntoView({ block: 'end' }))
  await page.keyboard.press('Escape')
  await expect(post).toHaveCount(0)
  await expect(thumbnail).toBeVisible()

  // Pulls it before it is fully open, and past its card.
  await open()
  await pull(300)
  await expect(post).toHaveCount(0)
  await expect(thumbnail).toBeVisible()

  // In landscape, the words stay beside the picture while it moves.
  await page.setViewportSize({ width: 667, height: 375 })
  await open()
  restingTop = await findRestingTop()
  const finger = await touchDown(post, [100, 100])
  await finger.move(0, 40)
  await expect.poll(getTop).toBe(10)
  await finger.lift()
  await expect.poll(getTop).toBe(0)
})
