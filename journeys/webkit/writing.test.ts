import { getDmChannelPath } from '../getDmChannelPath'
import { webkit } from './webkit'

const BACKSPACE = '\uE003'

webkit(
  'somebody keeps writing after sending, and changes their mind about whom to mention',
  async ({ phone, openApp }) => {
    await openApp(getDmChannelPath('ada-bruno'))
    await phone.tap('Message Bruno Okafor')
    await phone.type('On my way')
    await phone.tap('Send')
    await phone.type('Wait for @br')
    await phone.expectVisible('On my way')
    await phone.tap('@bruno')
    await phone.expectVisible('Wait for')
    // Deletes the space after the mention, then the mention. The @ that remains can find somebody else.
    await phone.type(BACKSPACE + BACKSPACE)
    await phone.expectVisible('Wait for @')
    await phone.type('br')
    await phone.expectVisible('@bruno')
  },
)
