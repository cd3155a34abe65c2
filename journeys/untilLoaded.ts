import type { Page } from '@playwright/test'

/**
 * Waits for a part of the app's code that loads after the first screen, given the name of its file. Nothing on the page
 * tells when it has loaded.
 */
export async function untilLoaded(page: Page, name: string): Promise<void> {
  // This function must not be asynchronous: the runner would take the promise itself for a yes.
  const file = await page.waitForFunction((name) => {
    const files = performance.getEntriesByType('resource').map(({ name }) => name)
    const styles = [...document.querySelectorAll<HTMLLinkElement>('link[rel=stylesheet]')]
    const code = files.find((file) => file.includes(`/assets/${name}-`) && file.endsWith('.js'))
    return styles.every(({ sheet }) => sheet) && code
  }, name)
  // The app requested the code earlier, so it gets it first.
  await file.evaluate(async (code) => void (await import(code as string)))
}
