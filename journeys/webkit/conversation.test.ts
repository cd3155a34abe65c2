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
