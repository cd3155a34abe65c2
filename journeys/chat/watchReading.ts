import { expect } from '@playwright/test'
import type { InPage } from './InPage'

declare global {
  interface Window {
    reading: { strayed: number; frames: number }
  }
}

/** Runs in the page, and follows the message in the middle of the view from frame to frame. */
function startWatching(): void {
  const view = document.querySelector('[role="log"]')!.parentElement!.parentElement!
  const { top, height } = view.getBoundingClientRect()
  const rows = [...view.querySelectorAll('[data-message-id]')]
  const row = rows.find((row) => row.getBoundingClientRect().bottom > top + height / 2)!
  const reading = { strayed: 0, frames: 0 }
  window.reading = reading
  let place: number | undefined
  const look = () => {
    // The observer reports what the frame paints.
    const observer = new IntersectionObserver(
      ([entry]) => {
        observer.disconnect()
        const { boundingClientRect, rootBounds } = entry!
        // While the page is hidden, there is no height.
        if (rootBounds?.height) {
          const now = boundingClientRect.top - rootBounds.top
          place ??= now
          reading.strayed = Math.max(reading.strayed, Math.abs(now - place))
          reading.frames++
        }
        if (window.reading === reading) requestAnimationFrame(look)
      },
      { root: view },
    )
    observer.observe(row)
  }
  look()
}

/**
 * How far, in pixels, the message that somebody is reading strays from its place in any frame while something happens.
 */
export async function watchReading(page: InPage, act: () => unknown): Promise<number> {
  const countFrames = () => page.evaluate(() => window.reading.frames)
  await page.evaluate(startWatching)
  await expect.poll(countFrames).toBeGreaterThan(0)
  await act()
  const frames = await countFrames()
  await expect.poll(countFrames, { timeout: 30_000 }).toBeGreaterThan(frames + 30)
  return page.evaluate(() => window.reading.strayed)
}
