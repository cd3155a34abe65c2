import { screen, waitFor } from '@testing-library/react'
import { afterAll, beforeEach, expect, it, vi } from 'vitest'
import { openApp } from '../../../testing/openApp'
import { startBackend } from '../../../testing/startBackend'

// Hoisted, since the modules above check where they run as soon as they are loaded.
const phone = await vi.hoisted(async () => {
  const { installSimulatedPhone } = await import('../../../backend/simulated/phone/installSimulatedPhone')
  return installSimulatedPhone(window, 'android')
})
afterAll(() => phone.remove())

beforeEach(() => phone.arrange({ geofences: [], isListeningToPosition: false }))

async function openSettings(featureFlags: string[]) {
  const backend = startBackend()
  // The app itself adds a geofence for each meetup that Ada is going to, a few seconds after the start.
  backend.data.meetups.known.clear()
  phone.arrange({ preferences: backend.control.openSession('ada', 'phone') })
  backend.control.changePerson('ada', { featureFlags })
  return openApp('/user/settings', { backend })
}

it('developers can try the phone’s geofences from the settings', async () => {
  const { user } = await openSettings(['debug_menu_enabled'])
  const press = (name: string) => user.click(screen.getByRole('button', { name }))
  await user.click(await screen.findByText('Debug Background Location'))
  await screen.findByRole('heading', { name: 'Debug Background Location' })
  await screen.findByText('Permission status: prompt')
  await press('Request permissions')
  await press('Refresh permission status')
  await screen.findByText('Permission status: granted')

  await press('Start listener')
  await waitFor(() => expect(phone.state.isListeningToPosition).toBe(true))
  expect(phone.state.backgroundSession?.token).toBe(phone.state.preferences.sessionToken)
  await press('Add test Geofence')
  await waitFor(() => expect(phone.state.geofences).toMatchObject([{ id: 'test' }]))
  await press('Remove all geofences')
  await waitFor(() => expect(phone.state.geofences).toEqual([]))
})

it('nobody else finds them there', async () => {
  await openSettings([])
  await screen.findByText('Log Out')
  expect(screen.queryByText('Debug Background Location')).toBeNull()
})
