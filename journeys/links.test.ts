import type { Page } from '@playwright/test'
import type { PhoneArrangement } from '../backend/simulated/phone/installSimulatedPhone'
import { button } from './button'
import { expectLandingPage } from './expectLandingPage'
import { expect, journey } from './journey'
import { MAP_TIMEOUT } from './MAP_TIMEOUT'
import { AGREED, agreeInBrowser, openOnPhone, phoneOf, pressBack } from './simulated'
import { untilDrawn } from './untilDrawn'

const invitation = {
  status: 'FOUND' as const,
  deepLink: { deep_link_sub1: btoa('r=clubs&c=lantern-society&i=true') },
}
/** The path of the map or of the list. */
const FIRST_TAB = /\/(map|activity-center)/
const INVITED = '/clubs?hasInvite=true&clubId=lantern-society'

const PLACE = { latitude: 51.5007, longitude: -0.1246, accuracy: 12 }
journey.use({ permissions: ['geolocation', 'notifications'], geolocation: PLACE })

/** Somebody whose phone knows where they are. */
const SETTLED: PhoneArrangement = {
  ...AGREED,
  permissions: { geolocation: 'granted' },
  position: PLACE,
}

const joinClub = async (page: Page) => {
  await expect(page).toHaveURL(INVITED)
  const question = page.getByRole('dialog', { name: 'Join Lantern Society?' })
  await question.getByRole('button', { name: 'Join', exact: true }).click()
  await button(page, 'I UNDERSTAND AND AGREE').click()
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await expect(page.getByText('66 members')).toBeVisible()
}

journey.setTimeout(120_000)
const expectMeetup = (page: Page, name: string) => expect(page.getByText(name)).toBeVisible(MAP_TIMEOUT)

async function signIn(page: Page) {
  await button(page, 'Sign in').click()
  await page.getByText('Sign In With Google').click()
}

const idField = (page: Page) => page.getByRole('textbox', { name: 'Tessary Explore ID' })
async function chooseId(page: Page) {
  await idField(page).fill('CleoMaps')
  await untilDrawn(page)
  await idField(page).press('Enter')
}

for (const platform of ['ios', 'android'] as const) {
  journey(
    `an invitation leads a newcomer into the club on ${platform}, one step from the first tab`,
    async ({ page }) => {
      await openOnPhone(page, platform, { ...SETTLED, signInAs: 'cleo' })
      await expectLandingPage(page)
      await page.evaluate(
        (link) => window.simulatedPhone!.emit('AppsFlyerPlugin.udl_callback', link),
        invitation,
      )
      await signIn(page)
      await expect(idField(page)).toBeVisible()
      // The phone has closed the app while she was using another one.
      await page.goto('/')
      await chooseId(page)
      await joinClub(page)

      await pressBack(page)
      await expect(page).toHaveURL(FIRST_TAB)
      await expect(page.getByRole('link', { name: 'Cleo Marchetti' })).toBeVisible()
    },
  )

  journey(`a poster and a message open their meetups on ${platform}`, async ({ page, backend, baseURL }) => {
    const launchUrl = `${baseURL}/e/harbour-walk`
    await openOnPhone(page, platform, { ...SETTLED, ...phoneOf(backend, 'bruno'), launchUrl })
    await expectMeetup(page, 'Harbour walk')

    await page.getByRole('link', { name: 'Messages' }).click()
    const event = platform === 'ios' ? 'App.appUrlOpen' : 'Nfc.onNfcNdefDiscovered'
    const open = (path: string) =>
      page.evaluate(([event, url]) => window.simulatedPhone!.emit(event, { url }), [
        event,
        baseURL + path,
      ] as const)
    await open('/picnic')
    await expectMeetup(page, 'Sunday picnic')
    await page.goBack()
    await expect(page).toHaveURL('/messages')
  })
}

journey('a link to a meetup that no longer exists says so', async ({ page, baseURL, expectedErrors }) => {
  expectedErrors.push(/did not resolve/)
  await openOnPhone(page, 'ios', { ...AGREED, launchUrl: `${baseURL}/e/long-ago` })
  await expect(page.getByText('This meetup does not exist')).toBeVisible()
  await expectLandingPage(page)
})

journey('on the web, an invitation survives a provider’s page and the set-up', async ({ page, backend }) => {
  backend.control.changePerson('cleo', { isSuperAdmin: true, shouldShowNux: false })
  await agreeInBrowser(page)
  await page.goto(INVITED)
  await signIn(page)
  await page.getByText('Cleo Marchetti').click()
  await chooseId(page)
  await page.getByRole('button', { name: 'Notify me' }).click()
  await joinClub(page)
  await page.goBack()
  await expect(page).toHaveURL(FIRST_TAB)
  await expect(page.getByRole('link', { name: 'Cleo Marchetti' })).toBeVisible()
})

journey('on the web, a link’s action happens after the sign-in, and only once', async ({ page }) => {
  await agreeInBrowser(page)
  await page.goto('/activity-center?action=showMyMeetups')
  await page.reload()
  await signIn(page)
  await page.getByText('Ada Fernsby').click()
  const meetups = page.getByRole('heading', { name: 'My Meetups', level: 1 })
  await expect(meetups).toBeVisible()
  await expect(page).toHaveURL('/activity-center')
  await page.reload()
  await expect(page.getByRole('link', { name: 'Ada Fernsby' })).toBeVisible()
  await expect(meetups).toHaveCount(0)
})

journey('a short link leads a browser to the meetup, without an account', async ({ page }) => {
  for (const [link, address, name] of [
    ['/e/harbour-walk', '/public/meetup/made-harbour-walk', 'Harbour walk'],
    ['/e/story-evening', '/public/meetup-without-location/story-evening', 'Story evening'],
    ['/picnic', '/public/meetup/made-sunday-picnic', 'Sunday picnic'],
  ] as const) {
    await page.goto(link)
    await expectMeetup(page, name)
    await expect(page).toHaveURL(address)
  }
})

journey(
  'a link closes whatever is open over the page, and asks before a draft is lost',
  async ({ page, backend }) => {
    await openOnPhone(page, 'ios', { ...SETTLED, ...phoneOf(backend, 'bruno') }, '/activity-center')
    await expect(page.getByRole('link', { name: 'Bruno Okafor' })).toBeVisible()
    const follow = (words: string) =>
      page.evaluate(
        (deepLink) =>
          window.simulatedPhone!.emit('AppsFlyerPlugin.udl_callback', { status: 'FOUND', deepLink }),
        { deep_link_sub1: btoa(words) },
      )
    await follow('r=feed&c=lantern-society')
    await page.getByRole('button', { name: 'Create meetup' }).first().click()
    await expect(page.getByText('When are you meeting?')).toBeVisible()
    await follow('r=messages')
    await expect(page).toHaveURL('/messages')
    await expect(page.getByRole('dialog')).toHaveCount(0)

    await page.goBack()
    await page.getByRole('button', { name: 'Create meetup' }).first().click()
    await page.getByText('In 3 hours').click()
    const title = page.getByRole('textbox', { name: 'Title' })
    await title.fill('Night walk')
    await follow('r=messages')
    const question = page.getByRole('dialog', { name: 'Open the link?' })
    await question.getByRole('button', { name: 'Cancel' }).click()
    await expect(question).toHaveCount(0)
    await expect(title).toHaveValue('Night walk')
    await follow('r=messages')
    await question.getByRole('button', { name: 'Open' }).click()
    await expect(page).toHaveURL('/messages')
    await expect(page.getByRole('dialog')).toHaveCount(0)
  },
)

journey(
  'somebody who follows a link in a message gets back to it in one step',
  async ({ page, backend, openApp, baseURL }) => {
    const chat = '/messages/channel/ada-bruno'
    backend.control.say('bruno', 'ada-bruno', `${baseURL}/e/sunday-picnic`)
    await openApp(chat)
    await page.getByRole('link', { name: '/e/sunday-picnic' }).click()
    const picnic = page.getByRole('dialog', { name: 'Sunday picnic' })
    await expect(picnic).toBeVisible()
    await page.keyboard.press('Escape')
    await expect(picnic).toHaveCount(0)
    await button(page, 'Back').click()
    await expect(page).toHaveURL(chat)
  },
)
