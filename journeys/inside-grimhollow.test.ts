import type { Page, Request } from '@playwright/test'
import { expectTitle } from './expectTitle'
import { expect, journey } from './journey'
import { expectGame, openInGame } from './simulated'

journey.use({ viewport: { width: 390, height: 780 }, hasTouch: true })

const SAND = 'rgb(245, 234, 212)'

/** Collects the colours that the page has had since the app was first drawn. */
const watchColours = (page: Page) =>
  page.addInitScript(() => {
    const colours = new Set<string>()
    const look = () => {
      if (document.readyState !== 'loading' && !document.getElementById('late-start'))
        colours.add(getComputedStyle(document.body).backgroundColor)
      requestAnimationFrame(look)
    }
    look()
    Object.assign(window, { colours })
  })
const getColours = (page: Page) =>
  page.evaluate(() => [...(window as unknown as { colours: Set<string> }).colours])

journey('a player looks at their groups and goes back to the game', async ({ page, signIn }) => {
  await signIn('quirin')
  await watchColours(page)
  // The game has no map in the app, so the map's address leads to the list.
  await openInGame(page, 'GRIMH', {}, '/map')
  await expect(page.getByRole('list', { name: 'My Meetups' }).getByText('Lantern hunt')).toBeVisible()

  const group = page.getByRole('button', { name: 'Moonlit Trackers' }).last()
  await group.scrollIntoViewIfNeeded()
  const place = await group.boundingBox()
  await group.tap()
  await expect(page).toHaveURL('/experience/clubs/moonlit-trackers')
  // Hasty people tap twice.
  await page.getByRole('button', { name: 'Back', exact: true }).dblclick()
  await expect(page).toHaveURL('/activity-center')
  // Browsers may round the position to which a list was scrolled.
  expect(Math.abs((await group.boundingBox())!.y - place!.y)).toBeLessThan(1)

  // From somebody's profile, they go on to a conversation, and back to where they were.
  await page.getByRole('button', { name: 'We clear the den' }).scrollIntoViewIfNeeded()
  await page.getByRole('button', { name: 'We clear the den' }).tap()
  await page.getByText('Maya Berg').tap()
  await page.getByRole('button', { name: 'Message' }).tap()
  await expectTitle(page, 'Ravenlock')
  await page.locator('header').getByRole('button', { name: 'Back', exact: true }).first().tap()
  await expect(page).toHaveURL('/activity-center')

  // The meetup, which has a button of its own, may still be sliding out.
  const back = page.getByRole('button', { name: 'Back', exact: true })
  await expect(back).toHaveCount(1)
  await back.tap()
  await expectGame(page)
  expect(await getColours(page)).toEqual([SAND])
})

journey('the phone’s status bar covers neither a group nor a full list', async ({ page, signIn }) => {
  const top = 47
  const browser = await page.context().newCDPSession(page)
  await browser.send('Emulation.setSafeAreaInsetsOverride', { insets: { top } })
  await signIn('quirin')
  await openInGame(page, 'GRIMH', {}, '/activity-center')
  await page.getByText('View all').first().tap()
  const getTop = async (title: string) =>
    (await page.locator('header').getByRole('heading', { name: title }).boundingBox())?.y
  await expect.poll(() => getTop('My Meetups')).toBeGreaterThan(top)
  await openInGame(page, 'GRIMH', {}, '/experience/clubs/moonlit-trackers')
  await expect.poll(() => getTop('Group')).toBeGreaterThan(top)
})

const CLOSED = [
  { address: '/activity-center', as: '', says: 'Sorry, something went wrong.', way: 'OK' },
  { address: '/nowhere', as: 'quirin', says: 'Sorry, something went wrong.', way: 'OK' },
  {
    address: '/activity-center?showClosedBetaMessage=true',
    as: '',
    says: 'closed beta',
    way: 'Return to Grimhollow',
  },
  { address: '/embed/404', as: '', says: '', way: 'Back to game' },
]
for (const { address, as, says, way } of CLOSED) {
  journey(
    `${address} leads ${as || 'somebody without a session'} back to the game, in its colours`,
    async ({ page, signIn }) => {
      if (as) await signIn(as)
      await watchColours(page)
      await openInGame(page, 'GRIMH', {}, address)
      await expect(page.getByText(says).first()).toBeVisible()
      await page.getByRole('button', { name: way }).tap()
      await expectGame(page)
      expect(await getColours(page)).toEqual([SAND])
    },
  )
}

for (const [state, answer] of Object.entries({ fails: { status: 500 }, 'is silent': { never: true } })) {
  journey(
    `the way back works while the backend ${state}`,
    async ({ backend, page, signIn, expectedErrors }) => {
      expectedErrors.push(/500|App_hydrate_Query/)
      await signIn('quirin')
      backend.control.answer('App_hydrate_Query', { ...answer, times: 99 })
      await openInGame(page, 'GRIMH', {}, '/activity-center')
      await page.getByRole('button', { name: 'Back to game' }).tap({ timeout: 20_000 })
      await expectGame(page)
    },
  )
}

journey('a page that could not be drawn is requested again', async ({ page, signIn, expectedErrors }) => {
  expectedErrors.push(/React error|componentDidCatch/)
  await signIn('quirin')
  const asks = (request: Request, query: string) => request.postData()?.includes(query) ?? false
  // By then, the rest of the app has found the channel, so it keeps the correct name.
  const channelFound = page.waitForResponse((response) =>
    asks(response.request(), 'fetchRealityChannelByGame_Query'),
  )
  let isBroken = true
  await page.route('**/graphql*', async (route) => {
    if (!isBroken || !asks(route.request(), 'MapAndActivities_embed_page_Query')) return route.fallback()
    isBroken = false
    await channelFound
    const response = await route.fetch()
    const json = await response.json()
    json.data.realityChannelForEmbedGame.name = {}
    await route.fulfill({ response, json })
  })
  await openInGame(page, 'GRIMH', {}, '/activity-center')
  await page.getByRole('button', { name: 'Retry' }).tap()
  await expect(page.getByRole('list', { name: 'My Meetups' })).toBeVisible()
})

journey('the way back works while the code does not load', async ({ page, signIn, expectedErrors }) => {
  expectedErrors.push(/ERR_FAILED/, /dynamically imported module/)
  await signIn('quirin')
  // The app requests the icon to find out whether the server can be reached.
  await page.route(/CorvantaApp-.*js|favicon/, (route) => route.abort())
  await openInGame(page, 'GRIMH', {}, '/activity-center')
  await expect(page.getByRole('button', { name: 'Retry' })).toBeVisible()
  await page.getByRole('button', { name: 'Back to game' }).tap()
  await expectGame(page)
})

journey('a session that ends still leaves a way back', async ({ backend, page, signIn, expectedErrors }) => {
  expectedErrors.push(/401|Authentication|gateway/i)
  await signIn('quirin')
  await openInGame(page, 'GRIMH', {}, '/activity-center')
  await expect(page.getByRole('list', { name: 'My Meetups' })).toBeVisible()
  backend.control.endSessions('quirin')
  await page.getByRole('button', { name: 'OK' }).tap()
  await expectGame(page)
})
