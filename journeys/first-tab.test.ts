import { gzipSync } from 'node:zlib'
import type { Response } from '@playwright/test'
import { HOST_GAMES } from '../backend/simulated/game/hostGames'
import { expect, journey } from './journey'
import { openInGame } from './simulated'

/**
 * Limits for all of the code up to the list's cards, and for the part that every signed-in person loads after the first
 * screen.
 */
const CODE_LIMIT_KB = 335
const APP_LIMIT_KB = 54
/** All features' texts are in one file, so it grows with each feature. */
const TEXTS_LIMIT_KB = 30

journey.use({ permissions: ['geolocation'], geolocation: { latitude: 51.4769, longitude: 0 } })

journey('a signed-in person loads little before the first tab’s cards appear', async ({ page, openApp }) => {
  const files: Response[] = []
  page.on('response', (response) => {
    if (/\.js$|\/translation\.json$/.test(response.url())) files.push(response)
  })
  await page.addInitScript(() => {
    // A few seconds after the first paint, the app loads what people may need soon. On a busy machine, that would be
    // before the cards.
    const { setTimeout } = window
    const wait = (task: TimerHandler, time = 0, ...values: unknown[]) =>
      setTimeout(task, time < 2000 ? time : 90_000, ...values)
    Object.assign(window, { setTimeout: wait })
    new MutationObserver((_, observer) => {
      if (!document.querySelector('[data-test-name] button')) return
      observer.disconnect()
      performance.mark('cards')
    }).observe(document, { childList: true, subtree: true })
  })
  await openApp()
  await expect(page.getByRole('button', { name: 'Going' }).first()).toBeVisible()
  const needed = await page.evaluate(() => {
    const [cards] = performance.getEntriesByName('cards')
    return performance
      .getEntriesByType('resource')
      .filter(({ startTime }) => startTime < cards!.startTime)
      .map(({ name }) => name)
  })
  const sizes = await Promise.all(
    files
      .filter((file) => needed.includes(file.url()))
      .map(async (file) => ({
        name: new URL(file.url()).pathname,
        kilobytes: gzipSync(await file.body()).length / 1000,
      })),
  )
  const measure = (part: RegExp) =>
    sizes.filter(({ name }) => part.test(name)).reduce((sum, { kilobytes }) => sum + kilobytes, 0)
  expect(measure(/\.js$/)).toBeLessThan(CODE_LIMIT_KB)
  expect(measure(/\.json$/)).toBeGreaterThan(10)
  expect(measure(/\.json$/)).toBeLessThan(TEXTS_LIMIT_KB)
  expect(measure(/\/app-/)).toBeGreaterThan(10)
  expect(measure(/\/app-/)).toBeLessThan(APP_LIMIT_KB)
})

for (const game of HOST_GAMES)
  journey(
    `in ${game}, the list uses the responses to the early requests`,
    async ({ page, backend, signIn }) => {
      await signIn('ada')
      // Holds back most of the app's code until all of these requests have been sent.
      await page.route('**/MainAppRoot-*.js', async (route) => {
        await expect
          .poll(() => backend.control.getReceived('DefaultActivityCenterQR_page_Query').length)
          .toBe(1)
        await route.continue()
      })
      await openInGame(page, game, {}, '/activity-center')
      // Not every game has a meetup near here.
      const [meetup, posts] = [
        page.getByRole('button', { name: 'Going' }),
        page.getByRole('heading', { name: 'Nearby Posts' }),
      ]
      await expect(meetup.or(posts).first()).toBeVisible()
      for (const name of [
        'checkSession',
        'App_hydrate',
        'MapAndActivities_embed_page',
        'DefaultActivityCenterQR_page',
      ]) {
        expect(backend.control.getReceived(`${name}_Query`), name).toHaveLength(1)
      }
    },
  )

journey('in a game, a slow start shows no welcome for newcomers', async ({ page, backend, signIn }) => {
  await signIn('ada')
  const letIn = backend.control.hold('checkSession_Query')
  await openInGame(page, 'MRL', {}, '/activity-center')
  await expect(page.getByText('taking a little longer')).toBeVisible()
  expect(await page.getByText('Connect with friends').isVisible()).toBe(false)
  letIn()
  await expect(page.getByRole('button', { name: 'Going' }).first()).toBeVisible()
})
