import type { Locator, Page } from '@playwright/test'

/** A button that can be reached. The page beneath a dialog or a slide may have one with the same name. */
export function button(place: Page | Locator, name: string | RegExp): Locator {
  const page = 'page' in place ? place.page() : place
  return place.getByRole('button', { name, exact: true }).and(page.locator(':not([inert] *)'))
}
