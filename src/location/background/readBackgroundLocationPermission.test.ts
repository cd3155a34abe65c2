import { afterAll, expect, it, vi } from 'vitest'
import { OnboardingStore } from '@/core/storage/OnboardingStore'
import { readBackgroundLocationPermission } from './readBackgroundLocationPermission'

// Hoisted, since the modules above check where they run as soon as they are loaded.
const phone = await vi.hoisted(async () => {
  const { installSimulatedPhone } = await import('../../../backend/simulated/phone/installSimulatedPhone')
  return installSimulatedPhone(window, 'android')
})
afterAll(() => phone.remove())

it.each([
  { system: 'android', version: '16', answer: 'granted', state: 'granted' },
  { system: 'android', version: '9', answer: 'granted', state: 'prompt' },
  { system: 'android', version: '9', answer: 'granted', isAllowedInApp: true, state: 'granted' },
  { system: 'android', version: '9', answer: 'denied', isAllowedInApp: true, state: 'denied' },
  { system: 'android', version: 'Pie', answer: 'granted', state: 'granted' },
  { system: 'ios', version: '9.3', answer: 'granted', state: 'granted' },
] as const)('is $state when $system $version says "$answer"', async ({ state, ...device }) => {
  phone.arrange({ permissions: { backgroundLocation: device.answer } })
  phone.answer('Device.getInfo', { data: { operatingSystem: device.system, osVersion: device.version } })
  OnboardingStore.set('allowBackgroundLocationAndroid9', 'isAllowedInApp' in device)
  expect(await readBackgroundLocationPermission()).toBe(state)
})
