import type { Page } from '@playwright/test'
import type { Backend } from '../../backend/createBackend'
import { expectSubscribed } from '../expectSubscribed'
import { expect, journey } from '../journey'
import { openOnPhone, phoneOf } from '../simulated'
import { getMyMeetupsPath } from './getMyMeetupsPath'

async function openMeetup(page: Page, backend: Backend, person: string): Promise<void> {
  const permissions = { geolocation: 'granted', backgroundLocation: 'granted' } as const
  await openOnPhone(
    page,
    'ios',
    { ...phoneOf(backend, person), permissions },
    getMyMeetupsPath('raid-evening'),
  )
}

journey(
  'a guest follows the host on a map until the host stops sharing',
  async ({ page, openSecondPage, backend }) => {
    const meetup = backend.data.meetups.known.get('raid-evening')!
    meetup.answers.set('ada', 'CHECKED_IN')
    meetup.startsAt = Date.now() - 60_000
    const guest = await openSecondPage()
    await openMeetup(guest, backend, 'bruno')
    await openMeetup(page, backend, 'ada')
    await expectSubscribed(backend, 'bruno', 'meetup-raid-evening')
    await page.getByRole('button', { name: 'Share location' }).click()
    await page.getByRole('button', { name: 'Start sharing live location' }).click()

    await guest.getByRole('button', { name: 'View live location' }).click()
    const map = guest.getByRole('dialog', { name: /View live location|Sharing ended/ })
    const host = map.getByRole('button', { name: 'Ada Fernsby' })
    await expect(host).toBeVisible()

    await page.getByRole('button', { name: 'Sharing location' }).click()
    await page.getByRole('button', { name: 'Stop sharing location' }).click()
    await expect(map.getByText('Sharing ended')).toBeVisible()
    await expect(host).toBeHidden()
    await map.getByRole('button', { name: 'Back' }).click()
    await expect(guest.getByText('View live location')).toBeHidden()
  },
)
