import type { Page } from '@playwright/test'
import { expect } from './journey'

/** Waits until a page is in front. The title of a page below another is in the viewport, too, but inert. */
export const expectTitle = (page: Page, name: string) =>
  expect(page.getByRole('heading', { name, level: 1 }).and(page.locator(':not([inert] *)'))).toBeInViewport()
