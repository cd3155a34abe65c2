import { gzipSync } from 'node:zlib'
import type { Page, Response } from '@playwright/test'
import type { Backend } from '../backend/createBackend'
import { putOnMap } from '../backend/meetups/putOnMap'
import { expectWayToShop } from './expectWayToShop'
import { expect, journey } from './journey'
import { MAP_TIMEOUT } from './MAP_TIMEOUT'
import { OFFLINE_ERRORS } from './OFFLINE_ERRORS'
import { readQRCode } from './readQRCode'
import { openInGame, openOnPhone, phoneOf } from './simulated'

const ANYWHERE = '/public/meetup-without-location/harbour-walk'
const ON_MAP = '/public/meetup/made-harbour-walk'

/** For the code that loads before the meetup's name shows. */
const CODE_LIMIT_KB = 190

const name = (page: Page) => page.getByRole('heading', { name: 'Harbour walk' })

function putWalkOnMap({ data }: Backend): void {
  putOnMap(data, data.meetups.known.get('harbour-walk')!)
}

/** Runs in the page: collects all words on the screen, frame by frame, until the meetup's name is among them. */
function watchWords() {
  const seen = new Set<string>()
  const look = () => {
    // biome-ignore lint/performance/useDomNodeTextContent: hidden words don't count
    for (const line of document.body?.innerText.split('\n') ?? []) seen.add(line)
    if (!seen.has('Harbour walk')) return requestAnimationFrame(look)
    Object.assign(window, { seen: [...seen].join() })
    performance.mark('name')
  }
  look()
}

for (const [who, person] of [
  ['a stranger', ''],
  ['somebody who is signed in', 'ada'],
]) {
  journey(`${who} sees a meetup soon, and nothing else before it`, async ({ page, backend, signIn }) => {
    if (person) await signIn(person)
    await page.addInitScript(() => localStorage.setItem('ThemeStore', '{"lastSavedTheme":"dark"}'))
    const scripts: Response[] = []
    const asked = new Set<string>()
    page.on('request', (request) => asked.add(new URL(request.url()).pathname))
    page.on('response', (response) => {
      if (response.url().endsWith('.js')) scripts.push(response)
    })
    // While the page waits for an answer, it loads what it needs later. Here the answer comes before the code, as it
    // usually does.
    const answer = page.waitForResponse('**/public/graphql')
    await page.route('**/PublicSiteRoot-*.js', async (route) => {
      await (await answer).finished()
      await route.continue()
    })
    await page.addInitScript(watchWords)
    await page.goto(ANYWHERE)
    await expect(name(page)).toBeVisible()
    const { seen, needed } = await page.evaluate(() => {
      const [mark] = performance.getEntriesByName('name')
      const files = performance.getEntriesByType('resource')
      const needed = files.filter(({ startTime }) => startTime < mark!.startTime).map(({ name }) => name)
      return { seen: String(Reflect.get(window, 'seen')), needed }
    })
    expect(seen).not.toMatch(/Connect with friends|Sign in/i)
    // The app's theme would make the first picture dark, but the page that follows is light.
    await expect(page.locator('html')).not.toHaveAttribute('data-theme')
    const sizes = await Promise.all(
      scripts
        .filter((script) => needed.includes(script.url()))
        .map(async (script) => gzipSync(await script.body()).length / 1000),
    )
    const kilobytes = sizes.reduce((sum, size) => sum + size, 0)
    expect(kilobytes).toBeGreaterThan(100)
    expect(kilobytes).toBeLessThan(CODE_LIMIT_KB)

    await expect(page.getByText('Made-up map')).toBeVisible()
    expect([...asked]).not.toContain('/graphql')
    expect(backend.control.getReceived('PublicMeetupWithoutLocationPage_Query')).toHaveLength(1)
  })
}

journey(
  'on a slow network, the page’s frame appears first and stays',
  async ({ page, context, backend, expectedErrors }) => {
    expectedErrors.push(...OFFLINE_ERRORS)
    backend.control.hold('PublicMeetupWithoutLocationPage_Query')
    await page.goto(ANYWHERE)
    const header = page.getByRole('banner')
    await expect(page.locator('[aria-busy=true]')).toBeVisible()
    const place = await header.boundingBox()
    await header.evaluate((header) => header.setAttribute('data-seen', ''))
    await context.setOffline(true)
    await expect(page.getByText('You are offline')).toBeVisible()
    await context.setOffline(false)
    await expect(name(page)).toBeVisible()
    await expect(header).toHaveAttribute('data-seen')
    expect(await header.boundingBox()).toEqual(place)
  },
)

journey('a link in another language also shows the first date in it', async ({ page }) => {
  await page.goto(`${ANYWHERE}?language=de`)
  await expect(name(page)).toBeVisible()
  await expect(page.getByText(/^\d\d:\d\d - \d\d:\d\d$/)).toBeVisible()
})

journey('back leads to where the link was, even from a wrong address', async ({ page, baseURL }) => {
  const letter = 'https://friend.example/'
  const links = [ANYWHERE, '/public/discovery'].map((path) => `<a href="${baseURL}${path}">${path}</a>`)
  await page.route(letter, (route) => route.fulfill({ contentType: 'text/html', body: links.join(' ') }))
  await page.goto(letter)
  for (const [path, words] of [
    [ANYWHERE, 'Harbour walk'],
    ['/public/discovery', "Oops! This page isn't available."],
  ] as const) {
    await page.getByText(path, { exact: true }).click()
    await expect(page.getByRole('heading', { name: words })).toBeVisible()
    await page.goBack()
    await expect(page).toHaveURL(letter)
  }
  await page.goForward()
})

journey(
  'without the map, with large letters and by keyboard, a stranger gets to the shop',
  async ({ page, backend, expectedErrors }) => {
    expectedErrors.push(/500|The map’s script did not load/)
    putWalkOnMap(backend)
    backend.control.answer('/maps/vendor.js', { status: 500, times: 9 })
    await page.setViewportSize({ width: 320, height: 640 })
    await page.goto(ON_MAP)
    await expect(name(page)).toBeVisible()
    await page.addStyleTag({ content: 'html { font-size: 200% }' })
    const shop = page.waitForEvent('popup')
    await expectWayToShop(page, (key) => page.keyboard.press(key))
    await expect(await shop).toHaveURL(/store\/android/)
  },
)

journey('a printed meetup goes on where the first sheet is full', async ({ page }) => {
  await page.goto('/public/meetup/made-grand-tour')
  await expect(page.getByRole('heading', { name: 'The grand tour' })).toBeVisible()
  const file = await page.pdf({ format: 'A6' })
  expect(file.toString('latin1').match(/\/Type \/Page\b/g)!.length).toBeGreaterThan(1)
})

journey('these pages exist neither in the phone app nor in a game', async ({ page, backend, signIn }) => {
  await signIn('ada')
  await openOnPhone(page, 'ios', phoneOf(backend, 'ada'), ANYWHERE)
  await expect(page.getByText("This page isn't available")).toBeVisible()
  await openInGame(page, 'MRL', {}, ANYWHERE)
  await expect(page.getByRole('heading', { name: 'Morletta' })).toBeVisible()
})

journey.describe('on a computer', () => {
  journey.use({ viewport: { width: 1280, height: 800 }, hasTouch: false })

  for (const [path, label, outcome] of [
    [ON_MAP, 'RSVP', /\/map\?.*mapObjId=made-harbour-walk/],
    [ANYWHERE, 'JOIN', '/clubs/harbour-hunters/feed?eventId=harbour-walk'],
    ['/public/group/harbour-hunters', 'JOIN', '/clubs?hasInvite=true&clubId=harbour-hunters'],
  ] as const) {
    journey(
      `the code on ${path} leads a phone to the same thing in the app`,
      async ({ page, backend, openSecondPage }) => {
        putWalkOnMap(backend)
        await page.addInitScript(() => {
          // As in browsers that protect people from fingerprinting.
          HTMLCanvasElement.prototype.toDataURL = () => 'data:image/png;base64,bm9pc2U='
        })
        await page.goto(path)
        await page.getByRole('button', { name: label }).click()
        const code = page.getByAltText('QR code that opens the app')
        await expect(code).toBeVisible()
        // As with a browser extension that darkens pages.
        await code.evaluate((picture) => {
          picture.style.outline = '20px solid #181a1b'
        })
        const link = new URL(await readQRCode(page.getByRole('dialog')))

        const phone = await openSecondPage({ hasTouch: true, viewport: { width: 390, height: 844 } })
        const permissions = { geolocation: 'granted' } as const
        await openOnPhone(phone, 'ios', { ...phoneOf(backend, 'bruno'), permissions }, '/messages')
        await expect(phone.getByRole('link', { name: 'Bruno Okafor' })).toBeVisible()
        await phone.evaluate(
          (deepLink) =>
            window.simulatedPhone!.emit('AppsFlyerPlugin.udl_callback', { status: 'FOUND', deepLink }),
          { deep_link_sub1: link.searchParams.get('deep_link_sub1')! },
        )
        await expect(phone).toHaveURL(outcome)
        await expect(phone.getByText('Harbour Hunters').first()).toBeVisible(MAP_TIMEOUT)
      },
    )
  }
})
