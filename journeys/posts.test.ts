import { expect, journey } from './journey'
import { openOnPhone, phoneOf } from './simulated'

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
