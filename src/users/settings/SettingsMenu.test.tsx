import { screen, waitFor } from '@testing-library/react'
import { expect, it } from 'vitest'
import { ExperimentStore } from '@/core/storage/ExperimentStore'
import { PreferencesStore } from '@/core/storage/PreferencesStore'
import { openApp } from '../../../testing/openApp'
import { startBackend } from '../../../testing/startBackend'
import { tap } from '../../../testing/tap'

it('keeps preferences and experiments on the device', async () => {
  const backend = startBackend()
  backend.control.changePerson('ada', { featureFlags: ['experiments'] })
  const { user } = await openApp('/user/settings', { backend })
  const isOn = () => document.querySelector('ion-toggle')!.checked
  const choose = async (pane: string, setting: string) => {
    await user.click(await screen.findByText(pane))
    const label = await screen.findByText(setting)
    const wasOn = isOn()
    await user.click(label)
    expect(isOn()).toBe(!wasOn)
    await tap('Back')
    await waitFor(() => expect(screen.queryByText(setting)).toBeNull())
    return wasOn
  }
  expect(await choose('Preferences', 'Ask to share with friends after you RSVP to a meetup')).toBe(true)
  expect(PreferencesStore.isPreferenceEnabled('dontShowRSVPInviteDialog')).toBe(true)
  expect(await choose('Experiments', 'Fast Map Renderer')).toBe(false)
  expect(ExperimentStore.isExperimentEnabled('webglMap')).toBe(true)
})

it('does not wait for data that only some entries need', async () => {
  const backend = startBackend()
  const answer = backend.control.hold('SettingsMenu_Query')
  await openApp('/user/settings', { backend })
  await screen.findByText('Email Notifications')
  expect(screen.queryByText('Connections')).toBeNull()
  answer()
  await screen.findByText('Connections')
})
