import { act, waitFor } from '@testing-library/react'
import { afterAll, beforeEach, expect, it, onTestFinished, vi } from 'vitest'
import { OnboardingStore } from '@/core/storage/OnboardingStore'
import { accept, createMeetup, type Meetup } from '../../../backend/meetups/Meetup'
import { goOffline } from '../../../testing/goOffline'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { type BackgroundLocation, useBackgroundLocation } from './BackgroundLocationContext'
import { BackgroundLocationProvider } from './BackgroundLocationProvider'
import { MeetupReminderStore } from './MeetupReminderStore'

// Hoisted, since the modules above check where they run as soon as they are loaded.
const phone = await vi.hoisted(async () => {
  const { installSimulatedPhone } = await import('../../../backend/simulated/phone/installSimulatedPhone')
  return installSimulatedPhone(window, 'android')
})
afterAll(() => phone.remove())

const HOUR_MS = 3_600_000
const LATER = { startsAt: Date.now() + HOUR_MS, endsAt: Date.now() + 2 * HOUR_MS }

let location: BackgroundLocation
const Page = () => {
  location = useBackgroundLocation()
  return null
}

beforeEach(() => {
  // The first screen has been painted.
  class SimulatedObserver {
    constructor(private readonly tell: (entries: object) => void) {}
    observe = () => this.tell({ getEntriesByName: () => [{}] })
  }
  vi.stubGlobal('PerformanceObserver', SimulatedObserver)
  vi.spyOn(console, 'info').mockReturnValue()
  phone.calls.length = 0
  phone.arrange({ geofences: [], isListeningToPosition: false, backgroundSession: null })
  MeetupReminderStore.clear()
  OnboardingStore.set('allowBackgroundLocationAndroid9', false)
})

/** Ada is going to these meetups. */
function startWith(...meetups: (Partial<Meetup> & { id: string })[]) {
  const backend = startBackend()
  phone.arrange({ preferences: backend.control.openSession('ada', 'phone') })
  const place = { lat: 51.5, lng: -0.12 }
  backend.data.meetups.known = new Map(
    meetups.map((meetup) => [
      meetup.id,
      createMeetup({ name: meetup.id, place, answers: accept(['ada']), ...LATER, ...meetup }),
    ]),
  )
  return backend
}

async function open(
  backgroundLocation: 'prompt' | 'granted',
  { backend = startWith(), osVersion = '16' } = {},
) {
  phone.arrange({ permissions: { backgroundLocation } })
  phone.answer('Device.getInfo', { data: { operatingSystem: 'android', osVersion } })
  const app = renderWithBackend(
    <BackgroundLocationProvider>
      <Page />
    </BackgroundLocationProvider>,
    backend,
  )
  await waitFor(() => expect(phone.listeners).toEqual(['App.appStateChange']))
  return app
}

const getReminders = () => phone.state.geofences.map(({ id }) => id.replace('meetup-check-in:', ''))
const toReminder = (id: string) => ({
  id,
  name: id,
  location: '[-0.12, 51.5]',
  eventTime: new Date(LATER.startsAt).toISOString(),
})
/** The person comes back to the app. */
const comeBack = () => act(async () => phone.arrange({ isActive: true }))

it('when the app starts, the phone learns of all upcoming meetups and of the person’s choice', async () => {
  const backend = startWith({ id: 'picnic' }, { id: 'online', place: null }, { id: 'raid' })
  backend.control.changePerson('ada', { notificationSettings: { meetupCheckInScope: 'none' } })
  await open('granted', { backend })
  await waitFor(() => expect(getReminders()).toEqual(['picnic', 'raid']))
  expect(phone.state).toMatchObject({
    backgroundSession: {
      token: phone.state.preferences.sessionToken,
      backendUrl: window.location.origin,
    },
    isListeningToPosition: true,
    meetupCheckInNotifications: false,
  })
})

it('removes the reminders of meetups that were called off or left elsewhere, but not of others that have begun', async () => {
  const evening = { startsAt: LATER.startsAt + HOUR_MS, endsAt: LATER.endsAt + HOUR_MS }
  const backend = startWith(
    { id: 'raid' },
    { id: 'quiz', ...evening },
    { id: 'picnic', ...evening },
    { id: 'walk', ...evening },
  )
  const { unmount } = await open('granted', { backend })
  await waitFor(() => expect(getReminders()).toHaveLength(4))
  unmount()
  await waitFor(() => expect(phone.listeners).toEqual([]))

  backend.data.meetups.known.delete('quiz')
  backend.data.meetups.known.get('picnic')!.answers.set('ada', 'DECLINED')
  vi.setSystemTime(LATER.startsAt + 1)
  onTestFinished(() => void vi.useRealTimers())
  await open('granted', { backend })
  await waitFor(() => expect(getReminders()).toEqual(['raid', 'walk']))
})

it('when the person comes back, the phone learns of changes, but does not remind them twice', async () => {
  const backend = startWith({ id: 'picnic' }, { id: 'quiz' }, { id: 'raid' }, { id: 'walk' })
  await open('granted', { backend })
  await waitFor(() => expect(getReminders()).toHaveLength(4))
  // The phone has reminded them of the walk.
  phone.arrange({ geofences: phone.state.geofences.filter(({ id }) => !id.endsWith('walk')) })
  const { known } = backend.data.meetups
  known.get('picnic')!.answers.set('ada', 'CHECKED_IN')
  known.delete('quiz')
  known.get('raid')!.place = { lat: 52, lng: 5 }

  vi.setSystemTime(Date.now() + 2 * 60_000)
  onTestFinished(() => void vi.useRealTimers())
  await comeBack()
  await waitFor(() => expect(getReminders()).toEqual(['raid']))
  expect(phone.state.geofences[0]).toMatchObject({ latitude: 52, longitude: 5 })
})

it('reminds nobody of the meetups of somebody whom they have blocked since', async () => {
  const backend = startWith({ id: 'quiz', creatorId: 'greta' }, { id: 'walk' })
  const { unmount } = await open('granted', { backend })
  await waitFor(() => expect(getReminders()).toHaveLength(2))
  unmount()
  await waitFor(() => expect(phone.listeners).toEqual([]))

  backend.data.blocks.get('ada').blockedIds.push('greta')
  await open('granted', { backend })
  await waitFor(() => expect(getReminders()).toEqual(['walk']))
})

it('joining or leaving a meetup while the app starts has the last word', async () => {
  const backend = startWith({ id: 'picnic' })
  const release = backend.control.hold('BackgroundLocationProviderGeofenceFetchQuery')
  await open('granted', { backend })
  await waitFor(() =>
    expect(backend.control.getReceived('BackgroundLocationProviderGeofenceFetchQuery')).toHaveLength(1),
  )
  const changes = [
    location.removeMeetupCheckInGeofence('picnic'),
    location.createMeetupCheckInGeofence(toReminder('raid')),
  ]
  release()
  await Promise.all(changes)
  expect(getReminders()).toEqual(['raid'])
})

it('sets up the reminders once there is a network, if there was none at the start', async () => {
  const goOnline = goOffline()
  await open('granted', { backend: startWith({ id: 'picnic' }) })
  await waitFor(() => expect(phone.state.isListeningToPosition).toBe(true))
  goOnline()
  await waitFor(() => expect(getReminders()).toEqual(['picnic']))
})

it('the phone listens for as long as the person allows it, and watches the meetups that they join in that time', async () => {
  await open('prompt')
  await waitFor(() => expect(location.permissionState).toBe('prompt'))
  await location.createMeetupCheckInGeofence(toReminder('picnic'))
  expect(getReminders()).toEqual([])

  await act(() => location.requestPermissions())
  await waitFor(() => expect(location.permissionState).toBe('granted'))
  await waitFor(() => expect(phone.state.isListeningToPosition).toBe(true))
  await location.createMeetupCheckInGeofence(toReminder('picnic'))
  expect(getReminders()).toEqual(['picnic'])
  // Its place has been removed.
  await location.createMeetupCheckInGeofence({ ...toReminder('picnic'), location: '' })
  expect(getReminders()).toEqual([])

  phone.arrange({ permissions: { backgroundLocation: 'denied' } })
  await comeBack()
  await waitFor(() => expect(phone.state.isListeningToPosition).toBe(false))
  expect(location.permissionState).toBe('denied')
})

it('where an old Android has no permission for the background, the app asks instead, and remembers the answer', async () => {
  await open('granted', { osVersion: '9' })
  await waitFor(() => expect(location.permissionState).toBe('prompt'))
  await act(() => location.requestPermissions())
  expect(location.permissionState).toBe('granted')
  expect(phone.calls.map(({ method }) => method)).not.toContain(
    'QuillmarBackgroundLocation.requestPermissions',
  )
  await comeBack()
  await waitFor(() => expect(phone.state.isListeningToPosition).toBe(true))
})
