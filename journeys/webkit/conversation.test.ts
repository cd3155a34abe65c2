import { expectSteadyReading } from '../chat/expectSteadyReading'
import { expectToReachEnd } from '../chat/expectToReachEnd'
import { scrollToNumber } from '../chat/scrollToNumber'
import { getDmChannelPath } from '../getDmChannelPath'
import { expect, webkit } from './webkit'

const PATH = getDmChannelPath('long-march')

webkit('what somebody is reading stays in place while others write', async ({ phone, openApp, backend }) => {
  const expectMessages = () =>
    expect
      .poll(() => phone.evaluate(() => document.querySelectorAll('[data-message-id]').length), {
        timeout: 30_000,
      })
      .toBeGreaterThan(9)
  await openApp(PATH)
  await expectMessages()
  await scrollToNumber(phone, 9800)
  await expectSteadyReading(phone, backend)
  await expectToReachEnd(phone)

  const known = backend.data.messages.get('long-march')
  await openApp(`${PATH}?messageId=${known[5000]!.messageId}`)
  await expectMessages()
  await expectSteadyReading(phone, backend)
})

webkit(
  'the newest message stays in view when a card appears while a style sheet is loading',
  async ({ phone, openApp, backend }) => {
    const messages = backend.data.messages.get('ada-bruno')
    const isMeetup = ({ metadata }: (typeof messages)[number]) =>
      metadata.activityReminderId === 'harbour-walk'
    const meetup = backend.data.messages.get('odds-and-ends').find(isMeetup)!
    const messageId = String(BigInt(messages.at(-1)!.messageId) + 1n)
    messages.push({ ...meetup, id: 'newest', messageId })
    const showMeetup = backend.control.hold('MessageListItemEvent_Query')
    await openApp(getDmChannelPath('ada-bruno'))
    await expect
      .poll(() => backend.control.getReceived('MessageListItemEvent_Query'), { timeout: 30_000 })
      .toHaveLength(1)

    const loadStyles = backend.control.hold('/images/slow')
    await phone.evaluate(() => {
      const slow = Object.assign(document.createElement('link'), { rel: 'stylesheet', href: '/images/slow' })
      Array.from(document.querySelectorAll('link[rel=stylesheet]')).at(-1)!.after(slow)
    })
    await expect.poll(() => backend.control.getReceived('/images/slow')).toHaveLength(1)
    showMeetup()
    await phone.expectVisible('The old crane')
    const distance = await phone.evaluate(async () => {
      const view = document.querySelector('[role=log]')!.parentElement!.parentElement!
      await new Promise((resolve) => setTimeout(resolve, 300))
      return view.scrollHeight - view.scrollTop - view.clientHeight
    })
    expect(distance).toBeLessThan(1)
    loadStyles()
  },
)
