import type { Page, Request } from '@playwright/test'
import { findObject } from '../backend/map/objects/findObjects'
import { expect, journey } from './journey'
import { MAP_TIMEOUT } from './MAP_TIMEOUT'
import { OFFLINE_ERRORS } from './OFFLINE_ERRORS'
import { openOnPhone, phoneOf } from './simulated'
import { untilLoaded } from './untilLoaded'

const PLACE = { latitude: 51.4769, longitude: 0, accuracy: 12 }
const MAP = 'r=map&g=MRL&lat=51.4769&lng=0.001'
const GYM = 'mrl-gym-12799-8516-0'

const follow = (page: Page, words: string) =>
  page.evaluate(
    (deepLink) => window.simulatedPhone!.emit('AppsFlyerPlugin.udl_callback', { status: 'FOUND', deepLink }),
    { deep_link_sub1: btoa(words) },
  )

journey(
  'a meetup, a card and a link that were opened without a network load soon after it is back',
  async ({ page, context, backend, baseURL, expectedErrors }) => {
    expectedErrors.push(...OFFLINE_ERRORS)
    const phone = {
      ...phoneOf(backend, 'ada'),
      permissions: { geolocation: 'granted' },
      position: PLACE,
    } as const
    const pending = new Set<Request>()
    page.on('request', (request) => pending.add(request))
    page.on('requestfinished', (request) => pending.delete(request))
    page.on('requestfailed', (request) => pending.delete(request))
    const meetupCode = page.waitForResponse(/EventDetailsQR-.*js/)
    await openOnPhone(page, 'ios', phone, '/activity-center')
    const name = page.getByRole('button', { name: 'Harbour walk' }).first()
    await expect(name).toBeVisible()
    await meetupCode
    // All of its files were requested together.
    await expect.poll(() => pending.size).toBe(0)
    await context.setOffline(true)
    await name.click()
    const meetup = page.getByRole('dialog')
    await expect(meetup.getByText('You are offline')).toBeVisible()
    await context.setOffline(false)
    await expect(meetup.getByRole('heading', { name: 'Harbour walk' })).toBeVisible()
    await meetup.getByRole('button', { name: 'Back' }).click()

    await follow(page, MAP)
    const locate = page.getByRole('button', { name: 'Show my location' })
    await expect(locate).toHaveAttribute('aria-busy', 'false', MAP_TIMEOUT)
    await untilLoaded(page, 'SelectedCard')
    await context.setOffline(true)
    await follow(page, `${MAP}&m=${GYM}`)
    const card = page.getByRole('region', { name: 'Selected' })
    await expect(card.getByRole('button', { name: 'Reload' })).toBeVisible()
    await context.setOffline(false)
    const gym = findObject(backend.data.mapObjects, GYM)!.mrlGym as { name: string }
    await expect(card.getByText(gym.name)).toBeVisible()

    await context.setOffline(true)
    const url = `${baseURL}/e/harbour-walk`
    await page.evaluate((url) => window.simulatedPhone!.emit('App.appUrlOpen', { url }), url)
    await expect(page.getByText("The link will open once you're back")).toBeVisible()
    await context.setOffline(false)
    await expect(card.getByText('Harbour walk').first()).toBeVisible()
  },
)

journey(
  'losing the signal while the last services load removes nothing from the screen',
  async ({ page, openApp, expectedErrors }) => {
    expectedErrors.push(/ERR_FAILED/, /dynamically imported module/)
    // The app requests the icon to find out whether the server can be reached.
    await page.route(/LateServices|favicon/, (route) => route.abort())
    const isGivenUp = page.waitForEvent('console', (message) =>
      /^TypeError.*LateServices/.test(message.text()),
    )
    await openApp('/messages')
    await isGivenUp
    await expect(page.getByText('Bruno Okafor')).toBeVisible()
  },
)

journey(
  'a tab that is opened for the first time without a network loads when the network is back',
  async ({ page, context, openApp, expectedErrors }) => {
    expectedErrors.push(...OFFLINE_ERRORS)
    await openApp('/activity-center')
    await untilLoaded(page, 'MessagesPageMainContent')
    await context.setOffline(true)
    await page.getByRole('link', { name: 'Messages' }).click()
    await expect(page.getByText('You are offline')).toBeVisible()
    await expect(page.getByRole('button', { name: 'New Message' })).toBeVisible()
    await context.setOffline(false)
    await expect(page.getByRole('button', { name: 'After work' })).toBeVisible()
  },
)
