import type { Page } from '@playwright/test'
import { expect, journey } from './journey'
import { MAP_TIMEOUT } from './MAP_TIMEOUT'
import { expectGame, openInGame, openOnPhone, phoneOf, pressBack } from './simulated'

const HERE = { permissions: ['geolocation'], geolocation: { latitude: 51.4769, longitude: 0.001 } }

/** The app asks for news every five seconds. */
const FOUND = { timeout: 30_000 }

journey.use({ ...HERE, viewport: { width: 390, height: 780 }, deviceScaleFactor: 1 })

const findExit = (page: Page) => page.getByRole('button', { name: 'Back to Game' }).last()

const welcomed = { interactionHistory: { 'mrl-embed-welcome': 1, 'onboarding-mrl-experiment-one': 1 } }

journey('a greeting covers the app until the player has taken a look', async ({ page, signIn }) => {
  await signIn('ada')
  await openInGame(page, 'MRL', {}, '/activity-center')
  const look = page.getByRole('button', { name: 'Check out Quillmar' })
  const toggle = page.getByRole('button', { name: 'Map', exact: true })
  await expect(look).toBeVisible()
  await expect(page.getByText('Happening Soon')).toBeVisible()
  for (const name of ['Back to Game', 'CHECK OUT QUILLMAR', 'Not now']) {
    await page.keyboard.press('Tab')
    await expect(page.locator(':focus')).toHaveAccessibleName(name)
  }
  await page.keyboard.press('Enter')
  await expectGame(page)

  await page.reload()
  await expect(look).toBeVisible()
  await pressBack(page)
  await expectGame(page)

  await page.reload()
  await look.click()
  await expect(toggle).toBeVisible()
  await expect(look).toHaveCount(0)

  await page.reload()
  await expect(toggle).toBeVisible()
  await expect(look).toHaveCount(0)

  await openInGame(page, 'MRL', {}, '/activity-center?mrlIntent=share')
  await expect(page.getByRole('link', { name: 'Open Quillmar' })).toHaveAttribute('href', /\/link\/.*af_dp=/)
  await pressBack(page)
  await expect(toggle).toBeVisible()
  expect(await page.evaluate(() => window.simulatedGame!.isOpen)).toBe(true)

  // Players who return from a page that the game has opened by itself are not greeted again.
  await page.evaluate(() => window.simulatedGame!.emit('navigate', '/experience/clubs/riverside-raiders'))
  await page.getByRole('button', { name: 'Back', exact: true }).click()
  await expect(toggle).toBeVisible()
  await expect(page.getByRole('link', { name: 'Open Quillmar' })).toHaveCount(0)
})

journey(
  'an unknown address offers the app over the map, and each step back closes one thing',
  async ({ page, backend, signIn }) => {
    await signIn('ada')
    backend.control.changePerson('ada', welcomed)
    backend.control.answer('fetchRealityChannelByGame_Query', { body: { data: null } })
    await openInGame(page, 'MRL', {}, '/clubs/night-owls')
    const offer = page.getByRole('dialog', { name: 'Get Quillmar' })
    await expect(offer).toBeVisible(MAP_TIMEOUT)
    await expect(page).toHaveURL(/\/map/)
    await pressBack(page)
    await expect(offer).toBeHidden()

    await page.evaluate(() => window.simulatedGame!.emit('navigate', '/404'))
    await page.getByRole('link', { name: 'Back to home' }).click()
    await expect(page.getByText('Happening Soon')).toBeVisible()

    // A meetup's group can't be opened in the game.
    await page.getByRole('button', { name: 'Harbour walk' }).first().click()
    const meetup = page.getByRole('dialog', { name: 'Harbour walk' })
    await meetup.getByRole('button', { name: 'Group Harbour Hunters' }).click()
    await expect(offer).toBeVisible()
    await pressBack(page)
    await expect(offer).toBeHidden()
    await pressBack(page)
    await expect(meetup).toBeHidden()
    await expect(page).toHaveURL('/activity-center')

    await page.getByRole('button', { name: 'Team Up' }).click()
    await page.getByRole('button', { name: 'Quillmar map' }).click()
    await expect(page).toHaveURL(/\/activity-center\/morletta\/map/)
    await page.getByRole('button', { name: 'List', exact: true }).click()

    // Team-up opens the map once its drawer has closed, but not if the game has opened another page in the meantime.
    await page.getByRole('button', { name: 'Team Up' }).click()
    await page.getByRole('button', { name: 'Quillmar map' }).evaluate((button: HTMLElement) => {
      button.click()
      window.simulatedGame!.emit('navigate', '/404')
    })
    await page.waitForTimeout(1000)
    await expect(page).toHaveURL(/\/404/)
    await findExit(page).click()
    await expectGame(page)
  },
)

const LISTS = {
  '/': 'Happening Soon',
  '/activity-center': 'Happening Soon',
  '/activity-center/morletta': 'Happening Soon',
  '/404': 'Back to home',
}
const MAPS = { '/map': 'Routes', '/activity-center/morletta/map': 'Routes' }
for (const InteropVersion of [3, 8]) {
  for (const [pages, contents] of Object.entries({ LISTS, MAPS })) {
    journey(
      `each page is one tap away from the game, at version ${InteropVersion}: ${pages.toLowerCase()}`,
      async ({ page, backend, signIn }) => {
        await signIn('ada')
        backend.control.changePerson('ada', welcomed)
        for (const [path, content] of Object.entries(contents)) {
          await openInGame(page, 'MRL', { clientInfo: { InteropVersion } }, path)
          await expect(page.getByText(content, { exact: true })).toBeVisible(MAP_TIMEOUT)
          await expect(page.getByRole('navigation')).toHaveCount(0)
          await findExit(page).click()
          await expectGame(page)
        }
      },
    )
  }
}

journey(
  'the way back works while neither the game nor the backend responds',
  async ({ page, backend, signIn }) => {
    await signIn('ada')
    backend.control.changePerson('ada', welcomed)
    backend.control.answer('MapAndActivities_embed_page_Query', { never: true })
    const answers = { 'Geolocation.getCurrentPosition': { never: true } }
    await openInGame(page, 'MRL', { answers }, '/activity-center')
    await findExit(page).click()
    await expectGame(page)
  },
)

journey(
  'on a phone in landscape, a list that has failed to load can be reloaded',
  async ({ page, backend, signIn, expectedErrors }) => {
    expectedErrors.push(/500/, /MapAndActivities_embed_page_Query/)
    await page.setViewportSize({ width: 844, height: 390 })
    await signIn('ada')
    backend.control.changePerson('ada', welcomed)
    backend.control.answer('MapAndActivities_embed_page_Query', { status: 500, times: 99 })
    await openInGame(page, 'MRL', {}, '/activity-center')
    const reload = page.getByRole('button', { name: 'Reload' })
    await expect(reload).toBeVisible()
    const { y, height } = (await reload.boundingBox())!
    expect(y + height).toBeLessThan((await findExit(page).boundingBox())!.y)
  },
)

journey(
  'somebody inside the game hosts a raid from the list, and a stranger joins from the phone app',
  async ({ page, backend, signIn, openSecondPage }) => {
    await signIn('ada')
    backend.control.changePerson('ada', welcomed)
    const coords = { ...HERE.geolocation, accuracy: 12 }
    await openInGame(
      page,
      'MRL',
      { answers: { 'Geolocation.getCurrentPosition': { data: { coords } } } },
      '/activity-center',
    )
    await page.getByRole('button', { name: 'Fennoc' }).first().click()
    const drawer = page.getByRole('dialog', { name: 'Team Up' })
    await drawer.getByRole('button', { name: 'Start hosting' }).click()

    const phone = await openSecondPage(HERE)
    const located = { permissions: { geolocation: 'granted' }, position: HERE.geolocation } as const
    const arrangement = { ...phoneOf(backend, 'bruno'), ...located }
    await openOnPhone(phone, 'android', arrangement, '/activity-center/morletta')
    await phone.getByRole('button', { name: 'Team Up' }).click()
    await phone.getByRole('button', { name: 'Join a Raid' }).click()
    await phone.getByRole('button', { name: 'Send request to join' }).click(FOUND)
    await drawer.getByRole('button', { name: 'Accept all' }).click(FOUND)
    for (const open of [page, phone])
      await expect(open.getByRole('dialog', { name: 'Fennoc' })).toBeVisible(FOUND)
    const { lobbies } = backend.data.teamUp
    await expect.poll(() => lobbies.map(({ chat }) => chat.memberIds.toSorted())).toEqual([['ada', 'bruno']])
  },
)
