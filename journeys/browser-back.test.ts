import { button } from './button'
import { expect, journey } from './journey'
import { IN_TOWN } from './meetups/IN_TOWN'
import { openOnPhone, phoneOf, pressBack } from './simulated'

journey.use(IN_TOWN)

for (const device of ['browser', 'phone'] as const) {
  journey(`the ${device}’s back button closes one layer at a time`, async ({ page, backend, openApp }) => {
    if (device === 'phone') {
      const phone = { ...phoneOf(backend, 'ada'), permissions: { geolocation: 'granted' as const } }
      await openOnPhone(page, 'android', phone, '/clubs')
    } else {
      await openApp('/clubs')
    }
    // Its name also mentions new channels, once they have loaded.
    await button(page, /^Go to list/).click()
    await page.getByText('View all').first().click()
    const slide = page.getByRole('heading', { name: 'My Meetups', level: 1 })
    await expect(slide).toBeVisible()
    await button(page, 'Sunday picnic').last().click()
    await button(page, 'Add comment').click()
    await page
      .getByRole('dialog', { name: 'Comments' })
      .getByRole('button', { name: 'Notifications' })
      .click()

    const goBack = () => (device === 'phone' ? pressBack(page) : page.goBack())
    const layers = page.getByRole('dialog')
    for (const left of [2, 1, 0]) {
      await goBack()
      await expect(layers).toHaveCount(left)
    }
    await expect(slide).toBeVisible()
    await goBack()
    await expect(slide).toHaveCount(0)
    await expect(page).toHaveURL(/activity-center/)
    await goBack()
    await expect(page).toHaveURL('/clubs')
  })
}

journey(
  'the browser’s back button closes whatever is open over the first page before it leaves the app',
  async ({ page, openApp }) => {
    await openApp('/activity-center')
    await page.getByText('View all').first().click()
    await button(page, 'Harbour walk').last().click()
    await expect(page.getByRole('dialog')).toHaveCount(1)
    const slide = page.getByRole('heading', { name: 'My Meetups', level: 1 })
    await page.goBack()
    await expect(page.getByRole('dialog')).toHaveCount(0)
    await expect(slide).toBeVisible()
    await page.goBack()
    await expect(slide).toHaveCount(0)
    await page.goBack()
    await expect(page).toHaveURL('about:blank')
  },
)
