import type { Page } from '@playwright/test'
import { publishChange } from '../../backend/meetups/attendance'
import { expect, journey } from '../journey'
import { AGREED, openOnPhone } from '../simulated'

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const openMeetup = (page: Page, name: string) => button(page, name).click()
const going = (page: Page) =>
  page
    .getByRole('dialog')
    .locator('section')
    .filter({ has: button(page, 'Going') })

journey(
  'whoever looks at a meetup sees others come and go',
  async ({ page, browser, backend, baseURL, openApp }) => {
    await openApp()
    await openMeetup(page, 'Council of the Night Owls')
    await expect(going(page).last()).toContainText('3')

    // Its host has to stay at home.
    const hostsPhone = await browser.newPage({
      baseURL,
      hasTouch: true,
      viewport: { width: 390, height: 844 },
    })
    const preferences = { ...AGREED.preferences, ...backend.control.openSession('bruno') }
    await openOnPhone(
      hostsPhone,
      'ios',
      { preferences, permissions: { geolocation: 'granted' } },
      '/activity-center',
    )

    await openMeetup(hostsPhone, 'Council of the Night Owls')
    // It looks disabled, and says why.
    await button(hostsPhone, 'Scan code').click({ force: true })
    await expect(hostsPhone.getByText('Check in yourself before')).toBeVisible()
    await hostsPhone.getByRole('dialog').getByRole('button', { name: "I'm going" }).click()
    await hostsPhone.getByText("I'm Not Going").click()
    await expect(going(page).last()).toContainText('2')

    await button(page, 'Back').click()
    await openMeetup(page, 'Harbour walk')
    await expect(going(page).last()).toContainText('19')
    await going(page).last().scrollIntoViewIfNeeded()
    const place = await going(page).last().boundingBox()

    const meetup = backend.data.meetups.known.get('harbour-walk')!
    const countRequests = () => backend.control.getReceived('EventDetailsQR_Query').length
    const before = countRequests()
    for (const { id } of backend.data.accounts.crowd.slice(20, 40)) {
      meetup.answers.set(id, 'ACCEPTED')
      publishChange(backend.data, meetup)
    }
    await expect(going(page).last()).toContainText('39')
    expect(await going(page).last().boundingBox()).toEqual(place)
    expect(countRequests() - before).toBeLessThanOrEqual(2)
  },
)
