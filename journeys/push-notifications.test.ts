import type { Page } from '@playwright/test'
import type { PhoneNotification } from '../backend/simulated/phone/PhoneEvents'
import { expect, journey } from './journey'
import { openOnPhone, phoneOf, pressBack } from './simulated'

/** The path of the map or of the list. */
const FIRST_TAB = /\/(map|activity-center)/

const about = (data: object): PhoneNotification => ({ id: 7, title: 'News', data, extra: data })
const MEETUP_SOON = about({ type: 'event_soon', quillmarPayload: '/clubs/portal-keepers/feed' })

const tap = (page: Page, plugin: 'push' | 'local', data: object) =>
  page.evaluate(
    ([plugin, notification]) =>
      window.simulatedPhone!.emit(
        plugin === 'push'
          ? 'QuillmarPushNotifications.pushNotificationActionPerformed'
          : 'LocalNotifications.localNotificationActionPerformed',
        { actionId: 'tap', notification },
      ),
    [plugin, about(data)] as const,
  )

for (const platform of ['ios', 'android'] as const) {
  journey(
    `notifications on ${platform} lead to what they are about, until the person logs out`,
    async ({ page, backend }) => {
      const permissions = { geolocation: 'granted', notifications: 'granted' } as const
      await openOnPhone(page, platform, {
        ...phoneOf(backend, 'bruno'),
        permissions,
        launchNotification: MEETUP_SOON,
      })
      await expect(page.getByText('No meetups yet')).toBeInViewport()
      await pressBack(page)
      await expect(page).toHaveURL(FIRST_TAB)

      const { tokens, taps } = backend.data.pushNotifications
      const phones = () => [...tokens.get('bruno')]
      await expect.poll(phones).toEqual(['push-simulated-phone'])

      await tap(page, 'push', { type: 'direct_message', channelId: 'ada-bruno' })
      await expect(page).toHaveURL('/messages/channel/ada-bruno')
      await expect(page.getByRole('heading', { name: 'Messages' })).toBeVisible()

      await page.evaluate(() => window.simulatedPhone!.arrange({ isActive: false }))
      await tap(page, 'local', { quillmarPayload: '/activity-center?action=showMyMeetups' })
      await page.evaluate(() => window.simulatedPhone!.arrange({ isActive: true }))
      await expect(page.getByRole('heading', { name: 'My Meetups', level: 1 })).toBeVisible()
      await expect
        .poll(() => taps.map(({ notificationType }) => notificationType))
        .toEqual(['event_soon', 'direct_message'])

      await tap(page, 'push', { type: 'some_news', quillmarPayload: '/user/settings' })
      await page.getByRole('button', { name: 'Log Out', exact: true }).click()
      await page.getByRole('button', { name: 'Log out', exact: true }).click()
      await expect(page.getByRole('button', { name: 'Sign in', exact: true })).toBeVisible()
      await expect.poll(phones).toEqual([])
    },
  )
}

journey(
  'a phone rings for a message unless its conversation is open, and a tap leads to the conversation',
  async ({ page, backend }) => {
    const permissions = { geolocation: 'granted', notifications: 'granted' } as const
    await openOnPhone(page, 'ios', { ...phoneOf(backend, 'ada'), permissions }, '/notifications')
    await expect.poll(() => backend.data.pushNotifications.tokens.get('ada').size).toBe(1)
    const setActive = (isActive: boolean) =>
      page.evaluate((isActive) => window.simulatedPhone!.arrange({ isActive }), isActive)
    const { rung } = backend.control

    await setActive(false)
    backend.control.say('bruno', 'ada-bruno', 'Are you coming?')
    expect(rung).toMatchObject([{ personId: 'ada', type: 'direct_message', senderId: 'bruno' }])
    await setActive(true)
    await tap(page, 'push', rung[0]!)
    await expect(page.getByText('Are you coming?')).toBeInViewport()

    const { byPerson } = backend.data.chat
    await expect.poll(() => byPerson.get('ada').presentInId).toBe('ada-bruno')
    backend.control.say('bruno', 'ada-bruno', 'We are all here.')
    await expect(page.getByText('We are all here.')).toBeInViewport()
    await setActive(false)
    await expect.poll(() => byPerson.get('ada').presentInId).toBe(null)
    backend.control.say('bruno', 'ada-bruno', 'Hello?')
    expect(rung).toHaveLength(2)
  },
)
