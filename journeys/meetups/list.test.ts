import type { Page } from '@playwright/test'
import type { Backend } from '../../backend/createBackend'
import { accept, createMeetup } from '../../backend/meetups/Meetup'
import { putOnMap } from '../../backend/meetups/putOnMap'
import { encodeActionData } from '../../src/core/navigation/url-actions/actionData'
import { awaitToast } from '../awaitToast'
import { expectSubscribed } from '../expectSubscribed'
import { expect, journey } from '../journey'
import { OFFLINE_ERRORS } from '../OFFLINE_ERRORS'
import { untilLoaded } from '../untilLoaded'
import { IN_TOWN } from './IN_TOWN'

journey.use(IN_TOWN)

const HOUR_MS = 3_600_000
const NEARBY_MEETUPS = `/activity-center?action=acShowNearbyEvents&actionData=${encodeActionData({ game: 'MRL' })}`
const LIST = '[data-test-id=EventListSlideContainer]'

/** The ids of the meetups whose cards are at least a tenth visible. */
const findShown = (page: Page) =>
  page.locator(LIST).evaluate((list) => {
    const { top, bottom } = list.getBoundingClientRect()
    return [...list.querySelectorAll('[data-test-id=EventCardId]')]
      .filter((card) => {
        const box = card.getBoundingClientRect()
        return Math.min(bottom, box.bottom) - Math.max(top, box.top) >= box.height / 10
      })
      .map(
        (card) => card.querySelector<HTMLElement>('[data-test-name]')!.dataset.testName!.split(' ').at(-1)!,
      )
  })

journey(
  'a fast scroll through a long list loads nothing for the cards that it passes, and doesn’t mark them as seen',
  async ({ page, backend, openApp }) => {
    const { known } = backend.data.meetups
    known.clear()
    for (let hours = 1; hours <= 200; hours++) {
      const startsAt = Date.now() + hours * HOUR_MS
      const meetup = { id: `m${hours}`, name: `Raid hour m${hours}`, startsAt, endsAt: startsAt + HOUR_MS }
      known.set(meetup.id, createMeetup({ ...meetup, answers: accept(['ada']) }))
    }
    const getAsked = () =>
      backend.control.getReceived('EventCardLazyLoader_Query').map(({ variables }) => variables!.eventId)
    const getSeen = () => [...known.values()].filter(({ seenBy }) => seenBy.has('ada')).map(({ id }) => id)

    await page.clock.install()
    await openApp()
    const myMeetups = page.getByRole('list', { name: 'My Meetups' })
    await expect(myMeetups.getByText('1 Going')).toHaveCount(1)
    await page.getByText('View all').first().click()
    const cards = page.locator(`${LIST} [data-test-id=EventCardId]`)
    await expect(cards.getByText('1 Going').nth(2)).toBeVisible()
    const shownFirst = await findShown(page)
    await expect.poll(() => new Set(getAsked())).toEqual(new Set(shownFirst))
    await expectSubscribed(backend, 'ada')

    // However long each step takes, only a frame passes by the page's clock.
    await page.clock.pauseAt(Date.now() + 60_000)
    const scrollOn = () =>
      page.locator(LIST).evaluate((list) => {
        list.scrollTop += 400
        return list.scrollTop < list.scrollHeight - list.clientHeight - 1
      })
    while (await scrollOn()) await page.clock.runFor(16)
    expect(new Set(getAsked())).toEqual(new Set(shownFirst))
    await page.clock.resume()
    const last = page.getByRole('button', { name: 'Raid hour m200', exact: true })
    await expect(last).toBeInViewport()
    await expect.poll(() => cards.count()).toBeLessThan(30)

    await expect(cards.getByText('1 Going').last()).toBeInViewport()
    const seen = new Set([...shownFirst, ...(await findShown(page))])
    await expect.poll(() => new Set(getAsked())).toEqual(seen)
    expect(getSeen()).toEqual([])
    await page.getByRole('button', { name: 'Back' }).last().click()
    await expect.poll(() => new Set(getSeen())).toEqual(seen)
    expect(backend.control.getReceived('MarkMeetupsSeenMutation')).toHaveLength(1)
  },
)

/** Adds a meetup of the Riverside Raiders, and opens the list of those nearby for Ada. */
async function showLanternWalk(page: Page, backend: Backend, openApp: (path: string) => Promise<void>) {
  const { latitude: lat, longitude: lng } = IN_TOWN.geolocation
  const meetup = createMeetup({
    id: 'lantern-walk',
    name: 'Lantern walk',
    clubId: 'riverside-raiders',
    place: { lat, lng },
  })
  backend.data.meetups.known.set(meetup.id, meetup)
  putOnMap(backend.data, meetup)
  await openApp(NEARBY_MEETUPS)
  const pane = page.getByRole('dialog', { name: 'Nearby Meetups' })
  const card = pane.locator('[data-test-name="Lantern walk"]')
  // How many others come first depends on the hour, and only cards in view have buttons.
  await card.scrollIntoViewIfNeeded()
  return { pane, card }
}

journey(
  'somebody who joins a meetup nearby and goes to its group finds the list again on the way back',
  async ({ page, backend, openApp }) => {
    const { pane, card } = await showLanternWalk(page, backend, openApp)
    backend.control.answer('JoinEventMutation', { after: 500 })
    await card.getByRole('button', { name: 'Join meetup' }).dblclick()
    await page.getByRole('button', { name: 'No, thanks' }).click()
    await pane.getByRole('button', { name: 'Lantern walk' }).click()
    // While the page slides in, a click could miss the button.
    await expect(page.getByRole('dialog', { name: 'Lantern walk' })).toBeInViewport({ ratio: 1 })
    await page.getByRole('button', { name: /Riverside Raiders/ }).click()
    await expect(page).toHaveURL(/clubs/)
    await expect(page.getByRole('dialog')).toHaveCount(0)
    await expect(page.getByRole('heading', { level: 1, name: 'Groups' })).toBeFocused()
    await page.goBack()
    await expect(pane.getByText('Lantern walk')).toBeVisible()
  },
)

journey(
  'a second tap on the button that joins a meetup does not change the answer',
  async ({ page, backend, openApp }) => {
    const { card } = await showLanternWalk(page, backend, openApp)
    let load = () => {}
    const isWanted = new Promise<void>((resolve) => {
      load = resolve
    })
    await page.route('**/OpenMeetupDialog-*.js', async (route) => {
      await isWanted
      await route.continue()
    })
    await card.getByRole('button', { name: 'Join meetup' }).click()
    await card.getByRole('button', { name: "I'm going" }).click({ force: true })
    load()
    await expect(page.getByText("You're going to this meetup!")).toBeVisible()
    await expect(page.getByText("I'm Not Going")).toHaveCount(0)
  },
)

journey(
  'without a connection, a meetup’s menu says so and opens later',
  async ({ page, context, openApp, expectedErrors }) => {
    expectedErrors.push(...OFFLINE_ERRORS)
    await openApp()
    const card = page.locator('[data-test-name="Harbour walk"]')
    const button = card.getByRole('button', { name: 'More options' })
    await expect(card.getByText('19 Going')).toBeVisible()
    await untilLoaded(page, 'ShownToast')
    await context.setOffline(true)
    const failure = awaitToast(page, 'You are offline')
    await button.click()
    await failure

    await context.setOffline(false)
    const menu = page.getByRole('dialog')
    await expect(async () => {
      // The menu may have opened over the button since the last try.
      if (!(await menu.isVisible())) await button.click({ timeout: 1000 })
      await expect(menu).toBeVisible({ timeout: 1000 })
    }).toPass()
  },
)
