import type { Page } from '@playwright/test'

/** Waits for a part of the app's code that comes after the first screen, by the name of its file. Nothing shows it. */
export const untilLoaded = (page: Page, name: string) =>
  page.waitForFunction((name) => {
    const files = performance.getEntriesByType('resource').map(({ name }) => name)
    const code = files.find((file) => file.includes(`/assets/${name}-`) && file.endsWith('.js'))
    // The app has asked for it earlier, so it gets it first.
    return code && import(code)
  }, name)
