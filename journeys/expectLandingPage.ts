import { expect, type Page } from '@playwright/test'

/** The question about the birthday may already cover it. */
export const expectLandingPage = (page: Page): Promise<void> =>
  expect(page.getByRole('button', { name: 'Sign in', exact: true })).toBeVisible()
