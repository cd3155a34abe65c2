import { beforeEach, expect, it, vi } from 'vitest'
import { installPlayedPhone } from './installPlayedPhone'

beforeEach(() => {
  vi.resetModules()
})

it.each(['ios', 'android'] as const)('is an %s phone to the phone runtime', async (platform) => {
  installPlayedPhone(window, platform)
  const { Capacitor } = await import('@capacitor/core')
  expect(Capacitor.getPlatform()).toBe(platform)
  const { Device } = await import('@capacitor/device')
  expect(await Device.getInfo()).toMatchObject({ platform })
})
