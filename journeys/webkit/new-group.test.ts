import { webkit } from './webkit'

const BACKSPACE = '\uE003'

webkit('somebody writes to friends whose names they type one after the other', async ({ phone, openApp }) => {
  await openApp('/messages')
  await phone.tap('New Message')
  await phone.tap('To:')
  await phone.type('gre')
  await phone.expectHidden('Bruno Okafor')
  await phone.tap('Greta Novak')
  await phone.expectVisible('Bruno Okafor')
  await phone.type('#')
  await phone.expectVisible('No one found')
  await phone.type(BACKSPACE)
  await phone.expectVisible('Remove, Greta Novak')
  await phone.type(BACKSPACE)
  await phone.expectHidden('Remove, Greta Novak')
  await phone.type('bru')
  await phone.expectHidden('Greta Novak')
  await phone.tap('Bruno Okafor')
  await phone.tap('Create')
  await phone.expectVisible('Message Bruno Okafor')
})
