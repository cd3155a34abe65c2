import { act, render, waitFor } from '@testing-library/react'
import { afterAll, beforeEach, expect, it, vi } from 'vitest'
import { OnboardingStore } from '@/core/storage/OnboardingStore'
import { type BackgroundLocation, useBackgroundLocation } from './BackgroundLocationContext'
import { BackgroundLocationProvider } from './BackgroundLocationProvider'

// Hoisted, since the modules above check where they run as soon as they are loaded.
const phone = await vi.hoisted(async () => {
  const { installSimulatedPhone } = await import('../../../backend/simulated/phone/installSimulatedPhone')
  return installSimulatedPhone(window, 'android')
})
afterAll(() => phone.remove())

const MEETUP = { id: 'm7', name: 'Bridge', location: '[-0.12, 51.5]', eventTime: '2099-05-04T18:00:00Z' }

let location: BackgroundLocation
const Page = () => {
  location = useBackgroundLocation()
  return null
}
const getCalls = () =>
  phone.calls.filter(({ method }) => /Geofence|requestPermissions/.test(method)).map(({ method }) => method)

beforeEach(() => {
  phone.calls.length = 0
  OnboardingStore.set('allowBackgroundLocationAndroid9', false)
})

async function open(backgroundLocation: 'prompt' | 'granted', osVersion = '16') {
  phone.arrange({ permissions: { backgroundLocation } })
  phone.answer('Device.getInfo', { data: { operatingSystem: 'android', osVersion } })
  render(
    <BackgroundLocationProvider>
      <Page />
    </BackgroundLocationProvider>,
  )
  await waitFor(() => expect(phone.listeners).toEqual(['App.appStateChange']))
}

it('a meetup is watched once the person has allowed it, and no more when they do not go', async () => {
  await open('prompt')
  await waitFor(() => expect(location.permissionState).toBe('prompt'))
  await location.createMeetupCheckInGeofence(MEETUP)
  expect(getCalls()).toEqual([])

  await act(() => location.requestPermissions())
  await waitFor(() => expect(location.permissionState).toBe('granted'))
  await location.createMeetupCheckInGeofence(MEETUP)
  await location.removeMeetupCheckInGeofence(MEETUP.id)
  expect(getCalls().slice(1)).toEqual([
    'QuillmarBackgroundLocation.addGeofence',
    'QuillmarBackgroundLocation.removeGeofence',
  ])
  expect(phone.calls.at(-1)!.options).toEqual({ id: 'meetup-check-in:m7' })
})

it('an old Android has no permission for the background: the app asks, and remembers the answer', async () => {
  await open('granted', '9')
  await waitFor(() => expect(location.permissionState).toBe('prompt'))
  await act(() => location.requestPermissions())
  expect(location.permissionState).toBe('granted')
  expect(getCalls()).toEqual([])
})
