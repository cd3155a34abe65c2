import type { Page } from '@playwright/test'

/**
 * Resolves when a toast says this. Call it before the action that brings the toast: it is gone after two seconds, so
 * the page itself looks for it in each frame.
 */
export const awaitToast = (page: Page, words: string) =>
  page.waitForFunction(
    (words) =>
      [...document.querySelectorAll('#default-toast-container')].some((toasts) =>
        toasts.textContent.includes(words),
      ),
    words,
  )
