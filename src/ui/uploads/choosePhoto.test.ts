import { afterAll, expect, it, vi } from 'vitest'
import { choosePhoto } from './choosePhoto'

const phone = await vi.hoisted(async () => {
  const { installSimulatedPhone } = await import('../../../backend/simulated/phone/installSimulatedPhone')
  return installSimulatedPhone(window, 'ios')
})
afterAll(() => phone.remove())

it.each([
  ['the camera', 'User denied access to camera', [expect.stringContaining('camera access')]],
  ['photos', 'User denied access to photos', [expect.stringContaining('access to photos')]],
  ['neither', 'User cancelled photos app', []],
])('tells people who have denied access to %s how to allow it', async (_, error, explanations) => {
  phone.calls.length = 0
  phone.answer('Camera.getPhoto', { error })
  expect(await choosePhoto()).toBeUndefined()
  const alerts = phone.calls.filter(({ method }) => method === 'Dialog.alert')
  expect(alerts.map(({ options }) => options.message)).toEqual(explanations)
})
