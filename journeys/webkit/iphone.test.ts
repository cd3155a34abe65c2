import { FeatureFlag } from '../../src/core/flags/FeatureFlag'
import { getDmChannelPath } from '../getDmChannelPath'
import { showGlenmoraMap } from '../showGlenmoraMap'
import { AGREED, simulatedPath } from '../simulated'
import { expect, webkit } from './webkit'

webkit('somebody signs in', async ({ phone }) => {
  await phone.goto(simulatedPath('/clubs', 'ios', AGREED))
  await phone.tap('Sign in')
  await phone.tap('Sign In With Apple')
  await phone.expectVisible('Ada Fernsby')
})

const MESSAGING_APPS = {
  SMS: [FeatureFlag.SMS_EXTERNAL_SHARE_BUTTON, 'sms:'],
  WhatsApp: [FeatureFlag.WHATSAPP_EXTERNAL_SHARE_BUTTON, 'https://whatsapp'],
  LINE: [FeatureFlag.LINE_EXTERNAL_SHARE_BUTTON, 'https://line'],
  Telegram: [FeatureFlag.TELEGRAM_EXTERNAL_SHARE_BUTTON, 'https://telegram'],
} as const

webkit('somebody finds a meetup, shares it and comments on it', async ({ phone, openApp, backend }) => {
  const copyLink = async () => {
    await phone.tap('Harbour walk')
    await phone.expectVisible('Add comment')
    await phone.tap('More options')
    await phone.tap('Share')
    await phone.tap('Copy Link')
    await phone.expectVisible('COPIED')
  }
  const featureFlags = Object.values(MESSAGING_APPS).map(([flag]) => flag)
  backend.control.changePerson('ada', { featureFlags })
  await openApp()
  await copyLink()
  for (const [name, [, address]] of Object.entries(MESSAGING_APPS)) {
    await phone.tap(name)
    await expect.poll(phone.readAddress).toMatch(new RegExp(`^${address}.*%2Fe%2Fharbour-walk$`))
    // A real phone opens the other app and stays here.
    await phone.goBack()
  }

  // On the web site, the browser itself copies.
  await phone.evaluate((tokens) => {
    for (const [key, token] of Object.entries(tokens)) localStorage.setItem(`CapacitorStorage.${key}`, token)
  }, backend.control.openSession('ada'))
  await phone.goto('/clubs/harbour-hunters/feed?simulate=none')
  await copyLink()
  // The toast lies over the button.
  await phone.expectHidden('COPIED')
  await phone.tap('Back')
  await phone.tap('Harbour walk')
  await phone.tap('Add comment')
  await phone.expectVisible('Send')
  await phone.type('On my way')
  await phone.tap('Send')
  await phone.expectVisible('On my way')
})

webkit('a slide opens, and closes by its button and by a finger', async ({ phone, openApp }) => {
  await openApp('/clubs')
  await phone.tap('Ada Fernsby')
  for (const close of [() => phone.tap('Back'), () => phone.swipe('Edit Profile', 200, 4)]) {
    await phone.tap('Settings')
    await phone.expectVisible('Edit Profile')
    await close()
    await phone.expectHidden('Edit Profile')
  }
})

webkit('a finger pulls new conversations down', async ({ phone, openApp, backend }) => {
  const { channels } = backend.data.chat
  const group = channels.find(({ name }) => name)!
  await openApp('/messages')
  await phone.expectVisible(group.name)
  channels.unshift({ ...group, id: 'new', name: 'Lantern Parade' })
  await phone.swipe(group.name, 0, 200)
  await phone.expectVisible('Lantern Parade')
})

for (const map of ['flat map', 'map in three dimensions']) {
  webkit(`a tap on a marker of the ${map} opens its card`, async ({ phone, openApp, backend }) => {
    if (map !== 'flat map') showGlenmoraMap(backend)
    await openApp('/map?lat=51.4769&lng=0.001&z=15')
    await phone.tap('Mei Zhang, Photo')
    await phone.expectVisible('Selected')
  })
}

webkit('leaving while something loads reports no failure', async ({ phone, openApp, backend }) => {
  const query = 'DmChannelFetcher_Query'
  backend.control.answer(query, { never: true })
  await openApp(getDmChannelPath('long-march'))
  await expect.poll(() => backend.control.getReceived(query).length).toBe(1)
  await openApp()
  await phone.expectVisible('Harbour walk')
})
