import { formRaid } from '../../testing/formRaid'
import { webkit } from './webkit'

webkit('the players of a raid talk by tapping phrases', async ({ phone, openApp, backend }) => {
  formRaid(backend, 'bruno', ['ada'])
  await openApp('/activity-center/morletta/map?lat=51.4769&lng=0.001&z=16')
  await phone.tap('Team Up')
  await phone.tap('More')
  await phone.tap('Good job!')
  await phone.expectVisible('Ada Fernsby')
  await phone.tap('Leave Group')
  await phone.expectVisible('Do you want to leave the raid group?')
})
