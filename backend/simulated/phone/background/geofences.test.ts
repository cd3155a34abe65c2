import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import type { Geofence } from '../../../../src/core/device/QuillmarBackgroundLocation'
import { installSimulatedPhone, type PhoneArrangement } from '../installSimulatedPhone'

beforeEach(() => void vi.setSystemTime(1_000_000))
afterEach(() => {
  vi.useRealTimers()
  window.simulatedPhone?.remove()
})

const notify = (title: string) => ({ localNotification: { title, description: '', route: '/clubs' } })
const PARK: Geofence = {
  id: 'park',
  type: 'meetup-check-in',
  latitude: 10,
  longitude: 20,
  radiusMeters: 1000,
  conditions: { startTime: 1000 },
  expireTime: 2000,
  onEntry: notify('Hello'),
  onExit: { ...notify('Goodbye'), removeWhenTriggered: true },
}

async function start(arrangement: PhoneArrangement = {}) {
  vi.resetModules()
  const phone = installSimulatedPhone(window, 'android', {
    permissions: { notifications: 'granted' },
    position: { latitude: 0 },
    ...arrangement,
  })
  const { QuillmarBackgroundLocation } = await import(
    '../../../../src/core/device/QuillmarBackgroundLocation'
  )
  return {
    phone,
    plugin: QuillmarBackgroundLocation,
    /** The phone is carried into the park and out again. */
    visit() {
      for (const latitude of [10.008, 10.01]) phone.arrange({ position: { latitude, longitude: 20 } })
      return phone.state.notifications.map(({ title }) => title)
    },
  }
}

it('notifies people who arrive or leave, even after a restart of the app', async () => {
  const before = await start({ isActive: false })
  await before.plugin.startListener()
  await before.plugin.addGeofence(PARK)
  const { phone, visit } = await start({ ...before.phone.state, isActive: false })
  expect(visit()).toEqual(['Goodbye'])
  expect(phone.state.geofences).toEqual([])

  const heard = vi.fn()
  const { LocalNotifications } = await import('@capacitor/local-notifications')
  await LocalNotifications.addListener('localNotificationActionPerformed', heard)
  phone.tapNotification()
  expect(heard.mock.lastCall![0].notification.extra).toEqual({ quillmarPayload: '/clubs' })
  expect(phone.state).toMatchObject({ notifications: [], isActive: true })
})

it.each<[string, PhoneArrangement, Partial<Geofence>]>([
  ['before its time', {}, { conditions: { startTime: 1001 } }],
  ['after its time', {}, { expireTime: 1000 }],
  ['who wants no reminders', { meetupCheckInNotifications: false }, {}],
  ['whose phone may not notify', { permissions: { notifications: 'denied' } }, {}],
])('tells nobody %s', async (_, arrangement, changes) => {
  const { plugin, visit } = await start(arrangement)
  await plugin.startListener()
  await plugin.addGeofence({ ...PARK, ...changes })
  expect(visit()).toEqual([])
})

it('watches nothing unless it listens', async () => {
  const { plugin, visit } = await start()
  await plugin.addGeofence(PARK)
  expect(visit()).toEqual([])
})
