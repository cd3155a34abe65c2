import type { Page } from '@playwright/test'
import type { Point } from '../src/core/geo/mercator'

/** The colours of points on the screen, such as "75,94,120". */
export async function readColours(page: Page, points: Point[]): Promise<string[]> {
  const picture = (await page.screenshot()).toString('base64')
  return page.evaluate(
    async ({ picture, points }) => {
      const bytes = Uint8Array.from(atob(picture), (letter) => letter.charCodeAt(0))
      const bitmap = await createImageBitmap(new Blob([bytes]))
      const canvas = new OffscreenCanvas(bitmap.width, bitmap.height).getContext('2d')!
      canvas.drawImage(bitmap, 0, 0)
      return points.map(({ x, y }) => canvas.getImageData(x, y, 1, 1).data.slice(0, 3).join())
    },
    { picture, points },
  )
}
