import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { installSimulatedGame } from '../../../backend/simulated/game/installSimulatedGame'
import {
  installSimulatedPhone,
  type PhoneArrangement,
} from '../../../backend/simulated/phone/installSimulatedPhone'

beforeEach(() => {
  vi.resetModules()
  vi.spyOn(console, 'error').mockReturnValue()
})
afterEach(() => {
  window.simulatedPhone?.remove()
  window.simulatedGame?.remove()
  vi.useRealTimers()
})

const load = async () => {
  const { appPermissions } = await import('./appPermissions')
  const { PermissionStore } = await import('../storage/PermissionStore')
  return { ...appPermissions, PermissionStore }
}

const onPhone = async (arrangement?: PhoneArrangement) => {
  const phone = installSimulatedPhone(window, 'android', arrangement)
  return { phone, ...(await load()), asked: () => phone.calls.map(({ method }) => method) }
}

const PERMISSIONS = [
  ['camera', 'Camera.checkPermissions', 'Camera.requestPermissions'],
  ['geolocation', 'Geolocation.checkPermissions', 'Geolocation.getCurrentPosition'],
  [
    'notifications',
    'QuillmarPushNotifications.checkPermissions',
    'QuillmarPushNotifications.requestPermissions',
  ],
] as const

describe.each(PERMISSIONS)('the permission for %s on the phone', (kind, read, ask) => {
  it('is "prompt" until the app has asked, without bothering the phone', async () => {
    const { getPermissionState, hasPermission, asked } = await onPhone({ permissions: { [kind]: 'granted' } })
    expect(await getPermissionState(kind)).toBe('prompt')
    expect(await hasPermission(kind)).toBe(false)
    expect(asked()).toEqual([])
    expect(await getPermissionState(kind, true)).toBe('granted')
    expect(await hasPermission(kind, true)).toBe(true)
    expect(asked()).toEqual([read, read])
  })

  it.each(['granted', 'denied'] as const)('is asked for once and then stays %s', async (consent) => {
    const { requestPermission, getPermissionState, asked, PermissionStore } = await onPhone({ consent })
    expect(await requestPermission(kind)).toBe(consent)
    expect(PermissionStore.get(kind)).toBe(true)
    expect(await requestPermission(kind)).toBe(consent)
    expect(await getPermissionState(kind)).toBe(consent)
    expect(asked().filter((method) => method === ask)).toHaveLength(1)
  })

  it('is denied when the phone fails, and leaves nothing waiting', async () => {
    const plugin = kind === 'notifications' ? 'QuillmarPushNotifications' : read.split('.')[0]
    const { requestPermission, getPermissionState, PermissionStore } = await onPhone({
      missingPlugins: [plugin as never],
    })
    expect(await requestPermission(kind)).toBe('denied')
    expect(PermissionStore.get(kind)).toBe(true)
    expect(await getPermissionState(kind)).toBe('denied')
    expect(console.error).toHaveBeenCalled()
  })

  it('gives two callers at once the same answer', async () => {
    const { requestPermission } = await onPhone()
    expect(await Promise.all([requestPermission(kind), requestPermission(kind)])).toEqual([
      'granted',
      'granted',
    ])
  })
})

it('asks for the precise location', async () => {
  const { phone, requestPermission } = await onPhone()
  await requestPermission('geolocation')
  expect(phone.calls).toContainEqual({
    method: 'Geolocation.getCurrentPosition',
    options: { enableHighAccuracy: true },
  })
})

it('asks for the location again while the phone still says "prompt"', async () => {
  const { phone, requestPermission } = await onPhone({
    answers: { 'Geolocation.getCurrentPosition': { error: 'dismissed' } },
  })
  expect(await requestPermission('geolocation')).toBe('denied')
  phone.answer('Geolocation.getCurrentPosition')
  expect(await requestPermission('geolocation')).toBe('granted')
})

it.each([
  ['camera', 'it was allowed only once'],
  ['notifications', 'the app was restored on a new phone'],
] as const)('asks for permission again (%s) if %s', async (kind, _reason) => {
  const { phone, getPermissionState, requestPermission } = await onPhone()
  expect(await requestPermission(kind)).toBe('granted')
  phone.arrange({ permissions: { [kind]: 'prompt' } })
  expect(await getPermissionState(kind)).toBe('prompt')
  expect(await requestPermission(kind)).toBe('granted')
})

it('knows the answer before the phone has found a position', async () => {
  const { phone, requestPermission } = await onPhone({
    answers: { 'Geolocation.getCurrentPosition': { never: true } },
  })
  vi.useFakeTimers()
  const answer = requestPermission('geolocation')
  await vi.advanceTimersByTimeAsync(1000)
  phone.arrange({ permissions: { geolocation: 'granted' } })
  await vi.advanceTimersByTimeAsync(300)
  expect(await answer).toBe('granted')
})

it('has a phone whose location is off ask for that first, and then for the permission', async () => {
  const { phone, requestPermission, asked } = await onPhone({
    answers: {
      'Geolocation.checkPermissions': { error: 'Location services are not enabled' },
      'Geolocation.getCurrentPosition': { never: true },
    },
  })
  vi.useFakeTimers()
  const answer = requestPermission('geolocation')
  await vi.advanceTimersByTimeAsync(1000)
  expect(asked()).toContain('Geolocation.getCurrentPosition')
  phone.answer('Geolocation.checkPermissions')
  await vi.advanceTimersByTimeAsync(1000)
  phone.arrange({ permissions: { geolocation: 'granted' } })
  await vi.advanceTimersByTimeAsync(300)
  expect(await answer).toBe('granted')
})

it('has Android ask people who allow the location but have switched it off to switch it on', async () => {
  const { phone, requestPermission } = await onPhone()
  expect(await requestPermission('geolocation')).toBe('granted')
  const isOff = { error: 'Location services are not enabled.', code: 'OS-PLUG-GLOC-0007' }
  phone.arrange({
    answers: { 'Geolocation.checkPermissions': isOff, 'Geolocation.getCurrentPosition': { never: true } },
  })
  vi.useFakeTimers()
  const answer = requestPermission('geolocation')
  await vi.advanceTimersByTimeAsync(1000)
  phone.answer('Geolocation.checkPermissions')
  await vi.advanceTimersByTimeAsync(300)
  expect(await answer).toBe('granted')
})

it('refuses kinds of permission that the app does not know', async () => {
  const { requestPermission } = await onPhone()
  expect(await requestPermission('contacts' as never)).toBe('denied')
  expect(console.error).toHaveBeenCalledWith('Requesting for permission contacts not implemented!')
})

it('answers in a browser that does not reveal its permissions', async () => {
  vi.stubGlobal('navigator', {
    geolocation: { getCurrentPosition: (_: unknown, fail: (error: Error) => void) => fail(new Error('no')) },
  })
  const { requestPermission, getPermissionState } = await load()
  expect(await getPermissionState('camera')).toBe('prompt')
  expect(await requestPermission('camera')).toBe('denied')
  expect(await requestPermission('geolocation')).toBe('denied')
  expect(await requestPermission('notifications')).toBe('granted')
})

it('gets a browser to ask for the camera by switching it on and off again', async () => {
  let camera = 'prompt'
  const stop = vi.fn()
  vi.stubGlobal('navigator', {
    permissions: { query: async () => ({ state: camera }) },
    mediaDevices: {
      async getUserMedia() {
        camera = 'granted'
        return { getTracks: () => [{ stop }] }
      },
    },
  })
  const { requestPermission } = await load()
  expect(await requestPermission('camera')).toBe('granted')
  expect(stop).toHaveBeenCalledOnce()
})

describe('inside a game', () => {
  it('asks the game for camera and location', async () => {
    const game = installSimulatedGame(window, 'MRL', {
      answers: { 'Camera.checkPermissions': { data: { camera: 'denied' } } },
    })
    const { requestPermission } = await load()
    expect(await requestPermission('camera')).toBe('denied')
    expect(await requestPermission('geolocation')).toBe('granted')
    expect(await requestPermission('notifications')).toBe('granted')
    expect(game.calls.map(({ action }) => action).filter((action) => action !== 'locationChange')).toEqual([
      'Camera.checkPermissions',
      'Camera.requestPermissions',
      'Camera.checkPermissions',
      'Geolocation.checkPermissions',
    ])
  })

  it('counts a game that does not answer as refusing', async () => {
    installSimulatedGame(window, 'MRL', { answers: { 'Camera.checkPermissions': { never: true } } })
    const { getPermissionState } = await load()
    vi.useFakeTimers()
    const state = getPermissionState('camera', true)
    await vi.advanceTimersByTimeAsync(30_000)
    expect(await state).toBe('denied')
  })
})
