import { test as base } from '@playwright/test'
import { type Backend, createBackend } from '../backend/createBackend'
import { type Site, serve } from '../backend/serve'

/**
 * A journey through the built app with a backend of its own. `page` opens addresses on it; every error in
 * the page's console fails the journey unless it is expected.
 */
export const journey = base.extend<{ backend: Backend; site: Site; expectedErrors: RegExp[] }>({
  expectedErrors: [[], { option: true }],

  // biome-ignore lint/correctness/noEmptyPattern: the runner reads the names of what a fixture needs
  backend: async ({}, use) => use(createBackend()),

  site: async ({ backend }, use) => {
    const site = await serve(backend)
    await use(site)
    await site.close()
  },

  baseURL: async ({ site }, use) => use(site.origin),

  page: async ({ page, expectedErrors }, use) => {
    const errors: string[] = []
    page.on('pageerror', (error) => errors.push(String(error)))
    page.on('console', (message) => {
      if (message.type() === 'error') errors.push(message.text())
    })
    await use(page)
    const surprises = errors.filter((error) => !expectedErrors.some((expected) => expected.test(error)))
    if (surprises.length) throw new Error(`The page reported errors:\n${surprises.join('\n')}`)
  },
})

export { expect } from '@playwright/test'
