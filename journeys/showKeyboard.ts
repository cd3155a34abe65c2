import type { Page } from '@playwright/test'

/** Simulates a phone's keyboard, which browsers lay over the page. */
export const showKeyboard = (page: Page, height: number) =>
  page.evaluate((height) => {
    Object.defineProperty(visualViewport, 'height', { value: innerHeight - height, configurable: true })
    visualViewport!.dispatchEvent(new Event('resize'))
  }, height)
