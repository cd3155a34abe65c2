import { screen, waitFor } from '@testing-library/react'
import { expect, it } from 'vitest'
import { createMarkdownMessage } from '@/chat/core/message/chatMessageBuilders'
import { UnsentMessageStore } from '@/chat/core/sending/UnsentMessageStore'
import { lastPerson } from '@/core/session/lastPerson'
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

it('warns people before a logout if something that they have written has not arrived', async () => {
  lastPerson.remember('ada')
  await openApp('/user/settings')
  const warning = "Messages that haven't been delivered yet may be lost."
  await tap('Log Out')
  await screen.findByText('Are you sure you want to log out?')
  expect(screen.queryByText(warning)).toBeNull()
  await tap('Cancel')
  const ada = { id: 'ada', username: 'Ada' }
  UnsentMessageStore.keep('ada-bruno', createMarkdownMessage('Wait', ada, { markdown: 'Wait' }))
  await tap('Log Out')
  await screen.findByText(warning)
  UnsentMessageStore.clear()
})
