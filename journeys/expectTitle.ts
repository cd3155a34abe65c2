import type { Page } from '@playwright/test'
import { expect } from './journey'

/** Waits until a page is in front. One that lies below another has its title in the viewport, too, but is inert. */
export const expectTitle = (page: Page, name: string) =>
  expect(page.getByRole('heading', { name, level: 1 }).and(page.locator(':not([inert] *)'))).toBeInViewport()
