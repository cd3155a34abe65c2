import type { Locator } from '@playwright/test'
import { findAccessibilityProblems } from '../findAccessibilityProblems'
import { expect, journey } from '../journey'

/** The number of pixels that aren't transparent. */
const countPixels = (canvas: Locator) =>
  canvas.evaluate((drawing: HTMLCanvasElement) => {
    const copy = new OffscreenCanvas(drawing.width, drawing.height)
    const context = copy.getContext('2d')!
    context.drawImage(drawing, 0, 0)
    const { data } = context.getImageData(0, 0, copy.width, copy.height)
    return data.filter((value, index) => index % 4 === 3 && value > 0).length
  })

journey.describe('near a meetup', () => {
  journey.use({
    permissions: ['geolocation'],
    geolocation: { latitude: 51.5007, longitude: -0.1246 },
  })

  journey('somebody who checks in is celebrated and finds their reward', async ({ page, site, openApp }) => {
    const strangers: string[] = []
    page.on('request', (request) => {
      if (!request.url().replace('blob:', '').startsWith(site.origin)) strangers.push(request.url())
    })
    await openApp()
    await page.getByRole('button', { name: 'Check in' }).first().click()

    const celebration = page.getByRole('dialog', { name: "You've checked in!" })
    const checkMark = celebration.locator('canvas').last()
    await expect.poll(() => countPixels(checkMark)).toBeGreaterThan(0)
    expect(page.workers()).toHaveLength(1)
    expect(strangers).toEqual([])
    await expect.poll(() => findAccessibilityProblems(page)).toEqual([])

    await celebration.getByRole('button', { name: 'View promo code' }).click()
    await expect(celebration).toBeHidden()
    await expect(page.getByRole('dialog').getByRole('heading', { name: 'Harbour walk' })).toBeVisible()
    await page.keyboard.press('Escape')
    await expect(page.getByRole('dialog')).toBeHidden()
  })
})

journey.describe('without motion', () => {
  journey.use({ contextOptions: { reducedMotion: 'reduce' } })

  journey('people see how each animation ends', async ({ page }) => {
    await page.goto('/gallery?only=Animations')
    await page.getByRole('button', { name: 'Play' }).click()
    const drawings = page.locator('canvas')
    const [ringed, circled, ...confetti] = [0, 1, 2, 3].map((index) => drawings.nth(index))
    for (const checkMark of [ringed!, circled!]) {
      await expect.poll(() => countPixels(checkMark)).toBeGreaterThan(1000)
    }
    for (const pieces of confetti) expect(await countPixels(pieces)).toBe(0)
  })
})
