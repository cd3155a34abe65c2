import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { installSimulatedPhone } from '../../../backend/simulated/phone/installSimulatedPhone'
import { isLowerVersion } from './isLowerVersion'

beforeEach(() => void vi.resetModules())
afterEach(() => window.simulatedPhone?.remove())

it.each([
  ['1.9.0', '2.0.0', true],
  ['1.10.0', '1.9.0', false],
  ['2.0', '2.0.0', false],
  ['2.0.1', '2.0', false],
  ['2.x', '2.1', true],
])('%s is lower than %s: %s', (version, than, isLower) => expect(isLowerVersion(version, than)).toBe(isLower))

const MAY_2024 = new Date('2024-05-01')
const settings = {
  exposedFeatureFlags: {},
  minFrontendVersion: '2.0.0',
  tosUpdateTime: MAY_2024,
  privacyPolicyUpdateTime: MAY_2024,
  tosUpdateMessageKey: '',
  privacyPolicyUpdateMessageKey: '',
}

it.each([
  ['an old app', { appVersion: '1.9.0', isLoaded: true }, settings, [true, true]],
  ['a good app', { appVersion: '2.0.0', isLoaded: true }, settings, [false, true]],
  ['a phone that is still thinking', { appVersion: '', isLoaded: false }, settings, [false, false]],
  ['a phone that can’t tell', { appVersion: '', isLoaded: true }, settings, [false, true]],
  [
    'settings that are still to come',
    { appVersion: '1.9.0', isLoaded: true },
    { ...settings, minFrontendVersion: '' },
    [false, false],
  ],
])('recognises %s', async (_, version, settings, expected) => {
  installSimulatedPhone(window, 'ios')
  const { getVersionInfo } = await import('./getVersionInfo')
  const { outOfDate, hasRequiredVersionInfo } = getVersionInfo(version, settings)
  expect([outOfDate, hasRequiredVersionInfo]).toEqual(expected)
})

it.each<[string, boolean, string | null, Date, boolean]>([
  ['never agreed', false, null, MAY_2024, false],
  ['agreed at an unknown time', true, null, MAY_2024, true],
  ['agreed before the change', true, '2024-04-30T10:00:00.000Z', MAY_2024, true],
  ['agreed since', true, '2024-05-02T10:00:00.000Z', MAY_2024, false],
  ['agreed at a time that can’t be read', true, 'yesterday', MAY_2024, false],
  ['agreed, and the settings don’t say when the text changed', true, null, new Date(Number.NaN), false],
])('shows the change to people who %s: %s %s', async (_, hasAgreed, time, tosUpdateTime, isAsked) => {
  installSimulatedPhone(window, 'ios')
  const { getVersionInfo } = await import('./getVersionInfo')
  const { OnboardingStore } = await import('@/core/storage/OnboardingStore')
  await OnboardingStore.loaded
  OnboardingStore.set('acceptedTOS', hasAgreed)
  OnboardingStore.set('tosLastAcceptedTime', time)
  const version = { appVersion: '2.0.0', isLoaded: true }
  expect(getVersionInfo(version, { ...settings, tosUpdateTime }).needsToViewUpdatedTOS).toBe(isAsked)
})
