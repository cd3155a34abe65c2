import type { Page } from '@playwright/test'
import { accept, createMeetup } from '../backend/meetups/Meetup'
import { button } from './button'
import { expect, journey } from './journey'
import { openOnPhone, phoneOf } from './simulated'

const MINUTE_MS = 60_000
const PARK = { lat: 51.5, lng: -0.12 }
const HOME = { latitude: 51.47, longitude: -0.12, accuracy: 12 }
const permissions = {
  geolocation: 'granted',
  notifications: 'granted',
  backgroundLocation: 'granted',
} as const

const getGeofences = (page: Page) =>
  page.evaluate(() => window.simulatedPhone!.state.geofences.map(({ id }) => id))

/**
 * Carries the phone to the meetups and home again while the app is in the background. Returns the notifications that it
 * then shows.
 */
const visit = (page: Page) =>
  page.evaluate((home) => {
    const { arrange, state } = window.simulatedPhone!
    arrange({ isActive: false })
    arrange({ position: { latitude: 51.5 } })
    arrange({ position: home })
    // Without the invisible marks that journeys put into the texts.
    return state.notifications.map(({ body }) => body?.replace(/[\u200b\u00ad]/g, ''))
  }, HOME)

journey(
  'the phone reminds people once to check in where they go, unless they want no reminders',
  async ({ page, backend }) => {
    const startsAt = Date.now() + 20 * MINUTE_MS
    const endsAt = startsAt + 60 * MINUTE_MS
    const meetups = ['Raid', 'Picnic'].map((name) =>
      createMeetup({ id: name, name, place: PARK, startsAt, endsAt, answers: accept(['ada']) }),
    )
    Object.assign(backend.data.meetups, {
      known: new Map(meetups.map((meetup) => [meetup.id, meetup])),
      // Keeps them where they are.
      haveGathered: true,
    })
    await openOnPhone(
      page,
      'ios',
      { ...phoneOf(backend, 'ada'), permissions, position: HOME },
      '/activity-center',
    )
    await expect.poll(() => getGeofences(page)).toEqual(['meetup-check-in:Raid', 'meetup-check-in:Picnic'])

    await button(page, "I'm going").first().click()
    await button(page, "I'm Not Going").click()
    await expect.poll(() => getGeofences(page)).toEqual(['meetup-check-in:Picnic'])

    await page.clock.setFixedTime(startsAt)
    const reminder = 'Check-in to your upcoming meetup: Picnic'
    expect(await visit(page)).toEqual([reminder])
    expect(await visit(page)).toEqual([reminder])
    await page.evaluate(() => window.simulatedPhone!.tapNotification())
    await expect(page.getByRole('heading', { name: 'My Meetups', level: 1 })).toBeVisible()
    await expect(page.getByRole('dialog', { name: 'Picnic' })).toBeVisible()

    backend.control.changePerson('ada', { notificationSettings: { meetupCheckInScope: 'none' } })
    await page.reload()
    await expect.poll(() => getGeofences(page)).toEqual(['meetup-check-in:Picnic'])
    expect(await visit(page)).toEqual([])
  },
)
