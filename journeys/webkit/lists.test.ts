import { setTimeout } from 'node:timers/promises'
import { topicOfClub } from '../../backend/clubs/Club'
import { createMeetup } from '../../backend/meetups/Meetup'
import { PushJsonAction } from '../../src/core/realtime/PushJsonAction'
import { expectSubscribed } from '../expectSubscribed'
import type { WebKitPage } from './WebKitPage'
import { expect, webkit } from './webkit'

const CLUB = 'beacon-lighters'
const DAY_MS = 86_400_000

/** How far a meetup's card is from the screen's top; null if it is not mounted. */
const findPlace = (phone: WebKitPage, name: string) =>
  phone.evaluate((name) => {
    const card = document.querySelector(`[data-test-name="${name}"]`)
    return card ? card.getBoundingClientRect().top : null
  }, name)

/** Where the card is once the list has come to rest. */
async function findRestingPlace(phone: WebKitPage, name: string) {
  let place: number | null = null
  await expect(async () => {
    place = await findPlace(phone, name)
    expect(place).not.toBeNull()
    await setTimeout(300)
    expect(await findPlace(phone, name)).toBe(place)
  }).toPass()
  return place!
}

webkit(
  'nothing in view moves when rows are added above it, or are not as tall as expected',
  async ({ phone, openApp, backend }) => {
    const addMeetup = (name: string, day: number) => {
      const createdAt = Date.now() - day * DAY_MS
      backend.data.meetups.known.set(name, createMeetup({ id: name, name, clubId: CLUB, createdAt }))
    }
    for (let day = 1; day <= 45; day++) addMeetup(`Walk ${day}`, day)
    const expectMounted = (name: string) =>
      expect.poll(() => findPlace(phone, name), { timeout: 30_000 }).not.toBeNull()
    /** A few pixels may add up, since browsers scroll by whole ones. */
    const expectPlace = async (name: string, place: number) =>
      expect(Math.abs((await findRestingPlace(phone, name)) - place)).toBeLessThan(4)

    await openApp(`/clubs/${CLUB}/feed`)
    await phone.expectVisible('Walk 6')
    await phone.scroll(900)
    const place = await findRestingPlace(phone, 'Walk 6')
    const topic = topicOfClub({ id: CLUB })
    await expectSubscribed(backend, 'ada', topic)
    addMeetup('Late walk', 0)
    const change = { clubId: CLUB, eventId: 'Late walk' }
    backend.data.realtime.publish(topic, PushJsonAction.MODERATION_CLUB_EVENT_APPROVED, change)
    await expectMounted('Late walk')
    await expectPlace('Walk 6', place)

    // Further up, the list has only guessed how high its rows are.
    await phone.scroll(5900)
    await expectMounted('Walk 24')
    const lowerPlace = await findRestingPlace(phone, 'Walk 31')
    await phone.scroll(-500)
    await expectMounted('Walk 21')
    await expectPlace('Walk 31', lowerPlace + 500)
  },
)

webkit(
  'somebody at the end of the loaded conversations keeps their place while others write and the next page loads',
  async ({ phone, openApp, backend }) => {
    const channelIds = backend.control.crowdConversations('ada', 250)
    const say = (channelId: string) => backend.control.say(channelId.slice('ada-'.length), channelId, 'Hello')
    const expectRow = (index: number) => phone.expectVisible(channelIds[index]!.replace('ada-', '@'))
    const findName = () =>
      phone.evaluate(() => {
        const row = document.elementFromPoint(150, 400)?.closest('[data-test-name]')
        return row?.getAttribute('data-test-name') ?? ''
      })
    await openApp('/messages')
    await phone.expectVisible('Bruno Okafor')
    await expectSubscribed(backend, 'ada')
    // Each page has 50. The first rows of the next one are mounted, since they are near.
    for (const next of [50, 100]) {
      await phone.scroll(99_000)
      await expect(async () => {
        await setTimeout(300)
        const text = await phone.evaluate(() => document.body.textContent)
        expect(text).toContain(channelIds[next]!.replace('ada-', '@'))
      }).toPass({ timeout: 30_000 })
    }
    const loadPage = backend.control.hold('DmConnectionLoaderQuery')
    await phone.scroll(99_000)
    await expect.poll(findName, { timeout: 30_000 }).not.toBe('')
    const name = await findName()
    const place = await findRestingPlace(phone, name)
    const expectSamePlace = async () =>
      expect(Math.abs((await findRestingPlace(phone, name)) - place)).toBeLessThan(4)
    // One from above, one from the page that is on its way, and one from further down.
    for (const index of [10, 190, 249]) say(channelIds[index]!)
    loadPage()
    await expectRow(150)
    await setTimeout(1000)
    await expectSamePlace()

    await phone.tap(name)
    await phone.expectVisible(`Message ${name}`)
    await phone.tap('Back')
    await expectSamePlace()
    await phone.scroll(-99_000)
    await expectRow(249)
  },
)
