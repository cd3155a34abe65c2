import {
  type BrowserContext,
  type BrowserContextOptions,
  test as base,
  expect,
  type Page,
} from '@playwright/test'
import { type Backend, createBackend } from '../backend/createBackend'
import { type Site, serve } from '../backend/serve'
import type { Platform } from '../backend/simulated/phone/Phone'
import { findAccessibilityProblems } from './findAccessibilityProblems'
import { findHardCodedWords, hearAnswers } from './findHardCodedWords'
import { hideMarks, markedTexts } from './markedTexts'
import { NAME_OUTSIDE, nameHunters } from './nameHunters'
import { openOnPhone, phoneOf } from './simulated'

export interface Setting {
  /**
   * Whether all pages are inside Grimhollow. Journeys with the tag `IN_GRIMHOLLOW` also run there, and check this
   * before they do something that the game leaves out.
   */
  isInGrimhollow: boolean
}

/** Marks a journey that people make both in the app and inside Grimhollow. */
export const IN_GRIMHOLLOW = { tag: '@Grimhollow' }

interface Fixtures extends Setting {
  backend: Backend
  site: Site
  /** Signs in a made-up person before the first page is opened. */
  signIn(person: string): Promise<void>
  /**
   * Opens an address as somebody who is signed in, by default the list of the first tab, since a map is slow. With
   * `phone`, the app runs on a simulated phone, unless it runs inside a game.
   */
  openApp(path?: string, options?: { as?: string; phone?: Platform }): Promise<void>
  /**
   * Opens a page in a separate browser, for a second person. With `as`, they are signed in on the web, which admits
   * only administrators.
   */
  openSecondPage(options?: BrowserContextOptions & { as?: string }): Promise<Page>
  /** Every error in a page's console fails the journey, unless it matches one of these. */
  expectedErrors: RegExp[]
  /** Collects the errors in a person's browser. */
  watchErrors(context: BrowserContext): void
}

/**
 * Stores somebody's tokens when the page loads for the first time. The runner's own way, a stored browser state, opens
 * an extra page for it, which can take a fifth of a short journey's time.
 */
async function signInAtFirstLoad(page: Page, { control }: Backend, person: string): Promise<void> {
  const script = await page.addInitScript((tokens) => {
    for (const [key, token] of Object.entries(tokens)) localStorage.setItem(`CapacitorStorage.${key}`, token)
  }, control.openSession(person))
  page.once('domcontentloaded', () => script.dispose())
}

const enterGrimhollow = (context: BrowserContext, { origin }: Site) =>
  context.addCookies([{ name: 'simulated', value: 'GRIMH', url: origin }])

/** The gallery and other sites have their own words. */
const isInEnglish = async (page: Page, { origin }: Site) =>
  page.url().startsWith(origin) &&
  !/^\/(gallery|other-site)\b/.test(new URL(page.url()).pathname) &&
  (await page.locator('html').getAttribute('lang')) === 'en'

/**
 * A journey through the built app with its own backend, whose addresses `page` opens. The screen on which it ends is
 * checked for accessibility problems.
 */
export const journey = base.extend<Fixtures>({
  isInGrimhollow: [false, { option: true }],

  // biome-ignore lint/correctness/noEmptyPattern: the runner reads the names of what a fixture needs
  expectedErrors: async ({}, use) => use([]),

  backend: async ({ isInGrimhollow }, use) => {
    const backend = createBackend()
    if (isInGrimhollow) nameHunters(backend)
    await use(backend)
  },

  signIn: async ({ backend, page }, use) => use((person) => signInAtFirstLoad(page, backend, person)),

  openApp: async ({ page, backend, signIn, isInGrimhollow }, use) =>
    use(async (path = '/activity-center', { as = 'ada', phone } = {}) => {
      if (phone && !isInGrimhollow) return void (await openOnPhone(page, phone, phoneOf(backend, as), path))
      await signIn(as)
      await page.goto(path)
    }),

  site: async ({ backend }, use) => {
    const site = await serve(backend, { pageScript: markedTexts })
    await use(site)
    await site.close()
  },

  baseURL: async ({ site }, use) => use(site.origin),

  watchErrors: async ({ expectedErrors }, use) => {
    const errors: string[] = []
    await use((context) => {
      context.on('weberror', (error) => errors.push(String(error.error())))
      context.on('console', (message) => {
        if (message.type() === 'error') errors.push(message.text())
      })
    })
    const surprises = errors.filter((error) => !expectedErrors.some((expected) => expected.test(error)))
    if (surprises.length) throw new Error(`The page reported errors:\n${surprises.join('\n')}`)
  },

  page: async ({ page, site, backend, isInGrimhollow, watchErrors }, use, testInfo) => {
    watchErrors(page.context())
    await hideMarks(page.context())
    const answers = hearAnswers(backend)
    if (isInGrimhollow) await enterGrimhollow(page.context(), site)
    // The gallery loads more files than a browser lists by default, and `untilLoaded` reads that list.
    await page.addInitScript(() => performance.setResourceTimingBufferSize(1000))
    await use(page)
    // A request that is still held back when the journey ends is not a failure.
    await page.unrouteAll({ behavior: 'ignoreErrors' })
    if (testInfo.status === 'passed' && page.url().startsWith('http')) {
      // Text that fades in is pale for a moment, and something that has just closed is still there, so only problems
      // that last count.
      await expect.poll(() => findAccessibilityProblems(page)).toEqual([])
      if (await isInEnglish(page, site))
        await expect.poll(() => findHardCodedWords(page, backend, answers)).toEqual([])
      if (isInGrimhollow) await expect(page.getByText(NAME_OUTSIDE)).toHaveCount(0)
    }
  },

  openSecondPage: async ({ browser, backend, site, isInGrimhollow, watchErrors }, use) => {
    const pages: Page[] = []
    await use(async ({ as, ...options } = {}) => {
      const page = await browser.newPage({ baseURL: site.origin, ...options })
      watchErrors(page.context())
      await hideMarks(page.context())
      if (isInGrimhollow) await enterGrimhollow(page.context(), site)
      if (as) await signInAtFirstLoad(page, backend, as)
      pages.push(page)
      return page
    })
    await Promise.all(pages.map((page) => page.close()))
  },
})

export { expect }
