import { gzipSync } from 'node:zlib'
import type { Response } from '@playwright/test'
import { expect, journey } from './journey'

const LIMIT_KB = 285

journey('up to the first tab, a signed-in person loads little code', async ({ page, openApp }) => {
  const scripts: Response[] = []
  page.on('response', (response) => {
    if (response.url().endsWith('.js')) {
      scripts.push(response)
    }
  })
  await openApp()
  await expect(page.getByRole('heading', { name: 'Morletta' })).toBeVisible()
  await page.waitForLoadState('networkidle')
  const codes = await Promise.all(scripts.map((script) => script.body()))
  const kilobytes = codes.reduce((sum, code) => sum + gzipSync(code).length / 1000, 0)
  expect(kilobytes).toBeGreaterThan(100)
  expect(kilobytes).toBeLessThan(LIMIT_KB)
})
