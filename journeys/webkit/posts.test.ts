import { phoneOf, simulatedPath } from '../simulated'
import { webkit } from './webkit'

webkit('a finger pulls an open post back into its card', async ({ phone, backend }) => {
  const permissions = { geolocation: 'granted' } as const
  await phone.goto(simulatedPath('/activity-center', 'ios', { ...phoneOf(backend, 'ada'), permissions }))
  await phone.expectVisible('Nearby Posts')
  const text = 'Best spot for hatching eggs, and the chips are good.'
  await phone.tap(text)
  await phone.expectVisible('Close')
  await phone.swipe('Close', 0, 100)
  await phone.expectVisible('Close')
  await phone.swipe('Close', 0, 180)
  await phone.expectHidden('Close')
  await phone.expectVisible(text)
})
