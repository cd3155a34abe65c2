import { cleanup, renderHook } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import {
  installSimulatedPhone,
  type PhoneArrangement,
} from '../../../backend/simulated/phone/installSimulatedPhone'
import type { VersionInfo } from './VersionInfoContext'

beforeEach(() => vi.resetModules())
afterEach(() => {
  cleanup()
  window.simulatedPhone?.remove()
})

/** Collects every value that the context has had, in order. */
async function listen() {
  const { VersionInfoProvider } = await import('./VersionInfoProvider')
  const { useVersionInfo } = await import('./VersionInfoContext')
  const said: VersionInfo[] = []
  renderHook(() => said.push(useVersionInfo()), { wrapper: VersionInfoProvider })
  return said
}

it.each<[string, PhoneArrangement, string]>([
  ['tells', { appVersion: '1.9.0' }, '1.9.0'],
  ['can’t tell', { answers: { 'App.getInfo': { error: 'No package' } } }, ''],
])('knows the version once the phone %s', async (_, arrangement, appVersion) => {
  vi.spyOn(console, 'error').mockReturnValue()
  installSimulatedPhone(window, 'android', arrangement)
  const said = await listen()
  expect(said).toEqual([{ appVersion: '', isLoaded: false }])
  await vi.waitFor(() => expect(said.at(-1)).toEqual({ appVersion, isLoaded: true }))
})

it('does not wait for a version in a browser', async () => {
  expect(await listen()).toEqual([{ appVersion: '', isLoaded: true }])
})
