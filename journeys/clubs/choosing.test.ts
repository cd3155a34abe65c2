import type { Page } from '@playwright/test'
import { button } from '../button'
import { expect, journey } from '../journey'
import { openOnPhone, phoneOf, pressBack } from '../simulated'
import { touchDown, untilGesturesLoaded } from '../touch'

const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true })
const addressOf = (clubId: string) => `/clubs?clubId=${clubId}`

/** Expects a group to be shown, marked and in the address. The number of its members tells whether it is shown. */
async function expectGroup(page: Page, clubId: string, members: string) {
  await expect(page.getByText(`${members} members`)).toBeVisible()
  await expect(page.locator('[aria-current=true][data-club-id]')).toHaveAttribute('data-club-id', clubId)
  await expect(page).toHaveURL(new RegExp(`/clubs\\?.*\\bclubId=${clubId}$`))
}

journey(
  'a group and its address change together, also when people go back or follow links',
  async ({ page, backend }) => {
    await openOnPhone(page, 'android', phoneOf(backend, 'bruno'), '/messages')
    await page.getByRole('link', { name: 'Groups' }).click()
    await expect(page.getByText('313 members')).toBeVisible()
    const followLink = () =>
      page.evaluate(
        (deepLink) =>
          window.simulatedPhone!.emit('AppsFlyerPlugin.udl_callback', { status: 'FOUND', deepLink }),
        { deep_link_sub1: btoa('r=clubs&c=museum-mile') },
      )
    // The address of the first group doesn't name it.
    await followLink()
    await expectGroup(page, 'museum-mile', '143')
    await pressBack(page)
    await expect(page.getByText('313 members')).toBeVisible()

    await button(page, 'Portal Keepers').click()
    await expectGroup(page, 'portal-keepers', '61')
    await button(page, 'Museum Mile').click()
    await expectGroup(page, 'museum-mile', '143')
    await page.reload()
    await expectGroup(page, 'museum-mile', '143')
    await pressBack(page)
    await expectGroup(page, 'portal-keepers', '61')
    await pressBack(page)
    await expectGroup(page, 'beacon-lighters', '313')
    await pressBack(page)
    await expect(heading(page, 'Messages')).toBeVisible()

    await followLink()
    await expectGroup(page, 'museum-mile', '143')
  },
)

journey('a swipe or a back press closes only the meetups over a group', async ({ page, backend }) => {
  await openOnPhone(page, 'android', phoneOf(backend, 'bruno'), addressOf('portal-keepers'))
  const meetups = page.getByRole('button', { name: 'Meetups', exact: true }).first()
  const coveredTabs = page.locator('[inert] nav')
  const swipe = async () => {
    await untilGesturesLoaded(page)
    const finger = await touchDown(page.getByText('No meetups yet'), [5, 5])
    await finger.move(250, 0)
    await finger.lift()
  }
  for (const close of [swipe, () => pressBack(page)]) {
    await meetups.click()
    await expect(page).toHaveURL('/clubs/portal-keepers/feed')
    await expect(coveredTabs).toHaveCount(1)
    await expect(page.getByText('No meetups yet')).toBeInViewport()
    await close()
    await expect(page).toHaveURL(addressOf('portal-keepers'))
    await expect(coveredTabs).toHaveCount(0)
  }
})

journey('two people on one device each find their own last group', async ({ page, backend }) => {
  const openAs = (person: string) => openOnPhone(page, 'ios', phoneOf(backend, person), '/clubs')
  await openAs('bruno')
  await button(page, 'Museum Mile').click()
  await expectGroup(page, 'museum-mile', '143')
  await openAs('greta')
  await expect(page.getByText('33 members')).toBeVisible()
  await expect(page.getByText('143 members')).toHaveCount(0)
  await openAs('bruno')
  await expect(page.getByText('143 members')).toBeVisible()
})

journey(
  'a group shows its frame at once and fills it without a jump, and can be loaded again',
  async ({ page, backend, expectedErrors }) => {
    expectedErrors.push(/500/, /network error/, /ClubQR_Query/)
    const releases = ['Clubs_page_Query', 'ClubQR_Query'].map((query) => backend.control.hold(query))
    await openOnPhone(page, 'ios', phoneOf(backend, 'bruno'), addressOf('museum-mile'))
    const findPlaces = (name: string, facts: string) =>
      Promise.all(
        [page.getByText(name, { exact: true }), page.getByText(facts)].map(async (text) => {
          const { x, y, height } = (await text.boundingBox())!
          return { x, y, height }
        }),
      )
    await page.getByText('--- · ---').waitFor()
    await page.evaluate(() => document.fonts.ready)
    const places = await findPlaces('---', '--- · ---')
    releases[0]!()
    await expect(button(page, 'Museum Mile')).toBeVisible()
    expect(await findPlaces('---', '--- · ---')).toEqual(places)
    releases[1]!()
    await expectGroup(page, 'museum-mile', '143')
    expect(await findPlaces('Museum Mile', '143 members')).toEqual(places)

    backend.control.answer('ClubQR_Query', { status: 500 })
    await button(page, 'Portal Keepers').click()
    await expect(page.getByText("Sorry, we couldn't load this group")).toBeVisible()
    await button(page, 'Reload').click()
    await expectGroup(page, 'portal-keepers', '61')
  },
)

journey('a mouse wheel reaches the last of many groups', async ({ page, backend }) => {
  await openOnPhone(page, 'ios', phoneOf(backend, 'wanda'), '/clubs')
  const groups = page.locator('[data-club-id]')
  await expect(async () => {
    await groups.first().hover()
    await page.mouse.wheel(0, 10_000)
    await expect(groups.last()).toBeInViewport({ timeout: 500 })
  }).toPass()
})
