import type { Page } from '@playwright/test'
import { expect, journey } from './journey'

/** Some of the 150 are of kinds that the app doesn't know, and some don't say whom or what they are about. */
const SHOWN = 150 - 15

/**
 * Scrolls step by step until this many rows have been in view and the list ends. Returns how many there were, and by
 * how many pixels any of them has moved on its own.
 */
const scrollThrough = (page: Page, stepPx: number, count: number) =>
  page.evaluate(
    async ([stepPx, count]) => {
      const content = document.querySelector('[data-gap]')!.parentElement!
      const list = content.parentElement!
      const seen = new Set<Element>()
      const readPlaces = () => {
        const { top: start, bottom: end } = list.getBoundingClientRect()
        const rows = [...content.children].filter((row) => {
          const { top, bottom } = row.getBoundingClientRect()
          return !row.hasAttribute('data-gap') && bottom > start + 1 && top < end - 1
        })
        return new Map(rows.map((row) => [row, row.getBoundingClientRect().top]))
      }
      /** Waits until every row in view is drawn and has stood still for some frames. */
      const rest = async () => {
        let places = readPlaces()
        for (let frames = 0; frames < 8; frames++) {
          await new Promise(requestAnimationFrame)
          const now = readPlaces()
          const isStill = [...now].every(([row, top]) => row.textContent && places.get(row) === top)
          if (!isStill) frames = -1
          places = now
        }
        for (const row of places.keys()) seen.add(row)
        return places
      }
      const jumps: number[] = []
      const isAtEnd = () =>
        stepPx < 0 ? list.scrollTop <= 0 : list.scrollTop + list.clientHeight >= list.scrollHeight - 1
      let places = await rest()
      while (seen.size < count || !isAtEnd()) {
        const from = list.scrollTop
        list.scrollTop += stepPx
        const scrolled = list.scrollTop - from
        const now = await rest()
        for (const [row, top] of now) {
          const jump = places.has(row) ? top - places.get(row)! + scrolled : 0
          if (Math.abs(jump) > 1) jumps.push(jump)
        }
        places = now
      }
      return { count: seen.size, jumps }
    },
    [stepPx, count] as const,
  )

journey(
  'people read through 150 notifications of all kinds and back in large letters, and nothing jumps or appears twice',
  async ({ page, openApp }) => {
    await openApp('/notifications', { as: 'mila' })
    await expect(page.getByText('mentioned you').first()).toBeVisible()
    await page.evaluate(() => {
      document.documentElement.style.fontSize = '32px'
    })
    expect(await scrollThrough(page, 450, SHOWN)).toEqual({ count: SHOWN, jumps: [] })
    await expect(page.getByText('Walk without an umbrella').last()).toBeAttached()
    expect(await scrollThrough(page, -450, SHOWN)).toEqual({ count: SHOWN, jumps: [] })
  },
)
