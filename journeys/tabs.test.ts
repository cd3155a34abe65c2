import type { Page } from '@playwright/test'
import type { Backend } from '../backend/createBackend'
import type { PhoneArrangement } from '../backend/simulated/phone/installSimulatedPhone'
import { expect, journey } from './journey'
import { openOnPhone, phoneOf } from './simulated'

const openTab = (page: Page, path: string) => page.locator(`a[href^="${path}"]`).click()
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true })
const getSentVariables = ({ control }: Backend, query: string) =>
  control.getReceived(query).map(({ variables }) => variables)

journey('a tab comes back as it was left, without a new request', async ({ page, backend, openApp }) => {
  await openApp('/user')
  await expect(heading(page, 'Ada Fernsby')).toBeVisible()
  await expect(page).toHaveTitle('Profile – Quillmar')
  await openTab(page, '/clubs')
  await expect(page).toHaveTitle('Groups – Quillmar')
  const last = page.getByRole('button', { name: 'Zoo Gate Meetups' }).first()
  await last.click()
  await expect(page).toHaveURL('/clubs?clubId=zoo-gate-meetups')

  await openTab(page, '/user')
  await expect(heading(page, 'Ada Fernsby')).toBeVisible()
  await expect(last).toBeHidden()
  await openTab(page, '/clubs')
  await expect(last).toBeInViewport()
  await expect(page).toHaveURL('/clubs?clubId=zoo-gate-meetups')
  expect(getSentVariables(backend, 'UserPage_Query')).toHaveLength(1)
  expect(getSentVariables(backend, 'Clubs_page_Query')).toEqual([
    { numberOfClubsToFetchInitially: 100, after: null, hasEnabledReorderClubsFeatureFlag: false },
  ])
})

journey(
  'addresses without a page of their own lead to another one, and a step back skips them',
  async ({ page, signIn }) => {
    await signIn('ada')
    for (const [address, target, title] of [
      ['/', '/map', 'Morletta'],
      ['/map/anything', '/map', 'Morletta'],
      ['/clubs/12', '/clubs', 'Groups'],
      ['/clubs/12/feed', '/clubs/12/feed', 'Meetups'],
      ['/activity-center/abc/list', '/404', "Oops! This page isn't available."],
    ] as const) {
      await page.goto(address)
      // Once the map has loaded, it adds its position to the address.
      await expect(page).toHaveURL(target === '/map' ? /\/map(\?|$)/ : target)
      await expect(heading(page, title)).toBeVisible()
    }
    await page.getByText('Back to home').click()
    await expect(heading(page, 'Morletta')).toBeVisible()
    await page.goBack()
    await expect(page).toHaveURL('/404')
  },
)

journey('a notch takes no height from the header below it', async ({ page, openApp }) => {
  await openApp('/notifications')
  const header = page.locator('main header')
  const { height } = (await header.boundingBox())!
  const browser = await page.context().newCDPSession(page)
  await browser.send('Emulation.setSafeAreaInsetsOverride', { insets: { top: 47 } })
  await expect(header).toHaveCSS('height', `${height + 47}px`)
})

journey('a page keeps its place in the history after a reload', async ({ page, openApp }) => {
  await openApp('/messages')
  await openTab(page, '/clubs')
  await expect(heading(page, 'Groups')).toBeVisible()
  await page.reload()
  await expect(heading(page, 'Groups')).toBeVisible()
  await page.goBack()
  await expect(page).toHaveURL('/messages')
})

journey('only administrators stay at internal addresses', async ({ page, backend, openApp }) => {
  const tabs = page.getByRole('navigation')
  await openApp('/internal/x')
  await expect(heading(page, "Oops! This page isn't available.")).toBeVisible()
  await expect(page).toHaveURL('/internal/x')
  await expect(tabs).toBeHidden()

  await openOnPhone(page, 'ios', phoneOf(backend, 'bruno'), '/internal/x')
  await expect(tabs).toBeVisible()
  await expect(page).toHaveURL('/404')
})

const PROMPT = 'Enable Location'
const FIRST_TAB = 'MapAndActivities_page_Query'

journey('the phone’s first tab asks for the position before anything else', async ({ page, backend }) => {
  await openOnPhone(page, 'ios', phoneOf(backend, 'bruno'), '/activity-center')
  const prompt = page.getByRole('dialog', { name: PROMPT })
  await expect(prompt).toBeVisible()
  expect(getSentVariables(backend, FIRST_TAB)).toEqual([])
  await prompt.getByRole('button', { name: PROMPT }).click()
  await expect(page.getByText(/\d+ activities/)).toBeVisible()
  await expect(prompt).toHaveCount(0)
  await expect.poll(() => getSentVariables(backend, 'LocationHeartbeatMutation')).toHaveLength(1)
  expect(getSentVariables(backend, FIRST_TAB)).toHaveLength(1)

  // After a reload, the app remembers the answer.
  await page.reload()
  await expect(page.getByText(/\d+ activities/)).toBeVisible()
  await expect(prompt).toHaveCount(0)
})

journey('the question about the position stays on the first tab', async ({ page, backend }) => {
  await openOnPhone(page, 'android', phoneOf(backend, 'bruno'), '/clubs')
  await page.getByRole('button', { name: 'Go to list' }).click()
  const prompt = page.getByRole('dialog', { name: PROMPT })
  await expect(prompt).toBeVisible()
  await page.goBack()
  await expect(heading(page, 'Groups')).toBeVisible()
  await expect(prompt).toHaveCount(0)
  await page.goForward()
  await expect(prompt).toBeVisible()
})

journey('a person who shares no position sees what is available everywhere', async ({ page, backend }) => {
  await openOnPhone(page, 'android', phoneOf(backend, 'bruno'), '/activity-center')
  await page.getByRole('button', { name: 'Not now' }).click()
  await expect(page.getByText(/^Enable your location/)).toBeVisible()
  const nowhere = { lat: 0, lng: 0 }
  await expect
    .poll(() => getSentVariables(backend, FIRST_TAB))
    .toEqual([{ realityChannelsInLatLngBoundsInput: { bounds: { sw: nowhere, ne: nowhere } } }])
})

journey(
  'a phone without the plugin for positions shows its first tab',
  async ({ page, backend, expectedErrors }) => {
    expectedErrors.push(/"Geolocation" plugin is not implemented/)
    const phone: PhoneArrangement = { ...phoneOf(backend, 'bruno'), missingPlugins: ['Geolocation'] }
    await openOnPhone(page, 'ios', phone, '/activity-center')
    await expect(page.getByText(/^Enable your location/)).toBeVisible()
  },
)
