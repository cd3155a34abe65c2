import { button } from './button'
import { expect, journey } from './journey'
import { OFFLINE_ERRORS } from './OFFLINE_ERRORS'

const PORTAL = 'https://account.quillmar.example'

journey(
  'people edit their profile on the account portal, and the app shows it',
  async ({ page, openApp, backend }) => {
    const visits: string[] = []
    await page.route(`${PORTAL}/**`, async (route) => {
      const request = route.request()
      if (request.isNavigationRequest()) visits.push(request.method())
      const answer = await backend.fetch(
        new Request(request.url(), {
          method: request.method(),
          headers: request.headers(),
          body: request.postData(),
        }),
      )
      await route.fulfill({
        status: answer!.status,
        headers: Object.fromEntries(answer!.headers),
        body: Buffer.from(await answer!.arrayBuffer()),
      })
    })
    await openApp('/user')
    await button(page, 'Settings').tap()
    const portal = page.frameLocator('iframe[title="Profile"]')
    const name = portal.getByLabel('Display name')

    // The portal's page loads before anybody opens it, and stays loaded when they leave it.
    await expect.poll(() => visits).toEqual(['GET'])
    await button(page, 'Edit Profile').tap()
    await name.fill('Ada of the Harbour')
    await button(page, 'Back').tap()
    await expect(name).toBeHidden()
    await button(page, 'Edit Profile').tap()
    await expect(name).toHaveValue('Ada of the Harbour')
    expect(visits).toEqual(['GET'])

    // The runner doesn't notice that the frame is still sliding in, and would miss the button.
    await expect(page.getByTitle('Profile', { exact: true })).toBeInViewport({ ratio: 1 })
    await expect(page.locator('[data-moving]')).toHaveCount(0)
    await portal.getByRole('radio', { name: 'Picture 3' }).check()
    await portal.getByRole('button', { name: 'Save' }).tap()
    await expect(portal.getByText('Saved.')).toBeVisible()
    await button(page, 'Back').tap()
    // The app could take a second tap at the same place for a hasty finger. A mouse click always counts.
    await button(page, 'Back').click()
    await expect(page.getByRole('heading', { name: 'Ada of the Harbour' })).toBeVisible()
    await expect(page.locator('img[src*="creatures/Thornox"]').first()).toBeVisible()
    // The frame has its own history, which must not get in the way of going back.
    await expect(page).toHaveURL('/user')
  },
)

journey(
  'the account portal comes back after losing the network',
  async ({ page, context, openApp, expectedErrors }) => {
    expectedErrors.push(...OFFLINE_ERRORS)
    await page.route(`${PORTAL}/**`, (route) =>
      route.fulfill({ contentType: 'text/html', body: '<form><button>Save</button></form>' }),
    )
    await openApp('/user/settings')
    await button(page, 'Edit Profile').tap()
    const save = page.frameLocator('iframe[title="Profile"]').getByRole('button', { name: 'Save' })
    await expect(save).toBeVisible()
    await page.unroute(`${PORTAL}/**`)
    await context.setOffline(true)
    await save.tap()
    await expect(page.getByText('You are offline')).toBeVisible()
    await page.route(`${PORTAL}/**`, (route) =>
      route.fulfill({ contentType: 'text/html', body: '<form><button>Save</button></form>' }),
    )
    await context.setOffline(false)
    await expect(save).toBeVisible()
  },
)
