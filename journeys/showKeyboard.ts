import type { Page } from '@playwright/test'

/** Browsers lay a phone's keyboard over the page. */
export const showKeyboard = (page: Page, height: number) =>
  page.evaluate((height) => {
    Object.defineProperty(visualViewport, 'height', { value: innerHeight - height, configurable: true })
    visualViewport!.dispatchEvent(new Event('resize'))
  }, height)
