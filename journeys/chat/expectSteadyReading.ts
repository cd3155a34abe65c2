import { expect } from '@playwright/test'
import type { Backend } from '../../backend/createBackend'
import type { InPage } from './InPage'
import { watchReading } from './watchReading'

/** Runs in the page. */
const growAbove = () => {
  const view = document.querySelector('[role="log"]')!.parentElement!.parentElement!
  const rows = [...view.querySelectorAll<HTMLElement>('[data-message-id]')]
  const first = rows.findIndex((row) => row.getBoundingClientRect().bottom > view.getBoundingClientRect().top)
  rows[first - 3]!.style.paddingTop = '300px'
  rows[first]!.style.paddingTop = '30px'
}

/**
 * Expects the line that somebody is reading in the long conversation to stay within a pixel, whatever happens around
 * it.
 */
export async function expectSteadyReading(page: InPage, backend: Backend): Promise<void> {
  const happenings: Record<string, () => unknown> = {
    'others write': () => backend.control.say('bruno', 'long-march', 'News', 50),
    'a picture above gets its room late': () => page.evaluate(growAbove),
    'the person is looking at another page of the app': async () => {
      await page.evaluate(() =>
        document.querySelector<HTMLElement>('#root')!.style.setProperty('display', 'none'),
      )
      backend.control.say('bruno', 'long-march', 'Unseen')
      await new Promise((resolve) => setTimeout(resolve, 300))
      await page.evaluate(() => document.querySelector<HTMLElement>('#root')!.style.removeProperty('display'))
    },
  }
  for (const [name, happen] of Object.entries(happenings))
    expect(await watchReading(page, happen), name).toBeLessThanOrEqual(1)
}
