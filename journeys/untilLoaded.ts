import type { Page } from '@playwright/test'

/** Waits for a part of the app's code that comes after the first screen, by the name of its file. Nothing shows it. */
export const untilLoaded = (page: Page, name: string) =>
  page.waitForFunction(async (name) => {
    const files = performance.getEntriesByType('resource').map(({ name }) => name)
    const code = files.find((file) => file.includes(`/assets/${name}-`) && file.endsWith('.js'))
    const styles = [...document.querySelectorAll<HTMLLinkElement>('link[rel=stylesheet]')]
    // The app has asked for the code earlier, so it gets it first.
    return code && (await import(code)) && styles.every(({ sheet }) => sheet)
  }, name)
