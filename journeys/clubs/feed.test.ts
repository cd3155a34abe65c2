import { createMeetup } from '../../backend/meetups/Meetup'
import { button } from '../button'
import { expect, journey } from '../journey'
import { IN_TOWN } from '../meetups/IN_TOWN'
import { openOnPhone, phoneOf } from '../simulated'

const FEED = '/clubs/riverside-raiders/feed'

journey.use(IN_TOWN)

journey('a group also shows past meetups, with no limit on new ones', async ({ page, backend, openApp }) => {
  // With the picnic there are 20 to come. The raid evening has begun.
  for (let number = 1; number <= 19; number++) {
    const meetup = createMeetup({
      id: `walk-${number}`,
      name: `Walk ${number}`,
      clubId: 'riverside-raiders',
      createdAt: Date.now() - number * 60_000,
    })
    backend.data.meetups.known.set(meetup.id, meetup)
  }
  await openApp(FEED)
  await expect(page.getByText('Walk 1', { exact: true })).toBeVisible()
  await button(page, 'Create Meetup').click()
  await expect(page.getByText('No more meetups can be created in this group right now')).toBeVisible()

  await page.getByRole('tab', { name: 'Past' }).click()
  const past = page.getByRole('tabpanel', { name: 'Past' })
  await expect(past.locator('[data-test-name]')).toHaveCount(2)
  await expect(past).toContainText(/Bruno.* created a meetup\..*Lamplight stroll/)
  await button(page, 'Create Meetup').click()
  await expect(button(page, 'In 1 hour')).toBeVisible()
})

journey(
  'a link opens a meetup until somebody closes it, but not if they have moved on before it loads',
  async ({ page, backend, openApp }) => {
    await openApp(`${FEED}?eventId=sunday-picnic`)
    const picnic = page.getByRole('dialog', { name: 'Sunday picnic' })
    await button(picnic, 'Sunday picnic').click()
    await expect(button(picnic, 'Get directions')).toBeVisible()
    await page.goBack()
    await expect(button(picnic, 'Get directions')).toHaveCount(0)
    await page.goBack()
    await expect(picnic).toHaveCount(0)
    await expect(page).toHaveURL(FEED)

    await page.goto(`${FEED}?eventId=sunday-picnic&showMeetupDetails=true`)
    await expect(picnic).toBeVisible()
    await page.reload()
    await button(picnic, 'Back').click()
    await expect(picnic).toHaveCount(0)
    await expect(page).toHaveURL(FEED)

    let arrive = () => {}
    const after = new Promise<void>((resolve) => {
      arrive = resolve
    })
    backend.control.answer('ClubActivityFeedPageMainContent_Query', { after })
    await page.goto(`${FEED}?eventId=sunday-picnic`)
    await button(page, 'Raid evening by the river').click()
    await button(page.getByRole('dialog'), 'Back').click()
    await expect(page).toHaveURL(FEED)
    arrive()
    await page.getByRole('tab', { name: 'Past' }).click()
    await expect(page.getByText('Lamplight stroll')).toBeVisible()
    await expect(page.getByRole('dialog')).toHaveCount(0)
  },
)

journey('a link asks somebody who is at a meetup to check in', async ({ page, openApp }) => {
  await openApp(`${FEED}?eventId=raid-evening&showCheckIn=true`)
  const question = page.getByRole('dialog', { name: 'Time to check in!' })
  await expect(question).toContainText('Would you like to check in to Raid evening by the river by Ada')
  await button(question, 'Check in').click()
  const success = page.getByRole('dialog', { name: "You've checked in!" })
  await expect(success).toBeVisible()
  await expect(question).toHaveCount(0)
  await expect(page).toHaveURL(FEED)
  await button(success, 'Done').click()
  await button(page.getByRole('dialog', { name: 'Raid evening by the river' }), 'Back').click()
  await expect(page.getByText('Checked in', { exact: true })).toBeVisible()
})

journey(
  'a link to a meetup waits until a stranger has joined the group, and is used up once a notification leads away',
  async ({ page, backend }) => {
    const walk = createMeetup({ id: 'dawn-walk', name: 'Dawn walk', clubId: 'solo-stroller' })
    backend.data.meetups.known.set(walk.id, walk)
    const path = '/clubs/solo-stroller/feed'
    await openOnPhone(page, 'ios', phoneOf(backend, 'bruno'), `${path}?eventId=dawn-walk`)
    await button(page, 'Join').click()
    await button(page, 'I UNDERSTAND AND AGREE').click()
    await expect(page.getByRole('dialog', { name: 'Dawn walk' })).toBeVisible()

    await page.evaluate(() => {
      const extra = { quillmarPayload: '/messages' }
      const notification = { id: 7, title: 'News', data: extra, extra }
      window.simulatedPhone!.emit('LocalNotifications.localNotificationActionPerformed', {
        actionId: 'tap',
        notification,
      })
    })
    await expect(page).toHaveURL('/messages')
    await page.getByRole('link', { name: 'Groups' }).click()
    await expect(page).toHaveURL(path)
    await expect(page.getByRole('dialog')).toHaveCount(0)
  },
)
