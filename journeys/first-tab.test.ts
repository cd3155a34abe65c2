import { gzipSync } from 'node:zlib'
import { expect, journey } from './journey'

const LIMIT_KB = 285

journey('up to the first tab, a signed-in person loads little code', async ({ page, openApp }) => {
  const sizes: Promise<number>[] = []
  page.on('response', (response) => {
    if (response.url().endsWith('.js')) {
      sizes.push(response.body().then((code) => gzipSync(code).length / 1000))
    }
  })
  await openApp()
  await expect(page.getByRole('heading', { name: 'Morletta' })).toBeVisible()
  await page.waitForLoadState('networkidle')
  const kilobytes = (await Promise.all(sizes)).reduce((sum, size) => sum + size)
  expect(kilobytes).toBeGreaterThan(100)
  expect(kilobytes).toBeLessThan(LIMIT_KB)
})
