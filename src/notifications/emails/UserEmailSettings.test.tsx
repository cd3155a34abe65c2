import { screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { openApp } from '../../../testing/openApp'
import { tap } from '../../../testing/tap'

async function openPane() {
  const { backend, user } = await openApp('/user/settings')
  const open = async () => user.click(await screen.findByText('Email Notifications'))
  await open()
  const turn = async () => user.click(await screen.findByText('For events, offers, and updates'))
  const isOn = () => document.querySelector('ion-toggle')?.checked
  const leave = async () => {
    await tap('Back')
    await waitFor(() => expect(isOn()).toBeUndefined())
  }
  return { backend, open, turn, isOn, leave }
}

it('sends the person’s final choice, even if they leave at once', async () => {
  const { backend, turn, leave } = await openPane()
  for (let i = 0; i < 3; i++) await turn()
  await leave()
  await waitFor(() => expect(backend.data.emails.get('ada').marketingEmails).toBe(true))
  expect(backend.control.getReceived('UpdateUserEmailSettingsMutation')).toHaveLength(1)
})

it('shows what the person has chosen on another device when they return', async () => {
  const { backend, open, turn, isOn, leave } = await openPane()
  await turn()
  await leave()
  await waitFor(() => expect(backend.data.emails.get('ada').marketingEmails).toBe(true))
  backend.control.changePerson('ada', { marketingEmails: false })
  await open()
  await waitFor(() => expect(isOn()).toBe(false))
})

it('still shows a choice that is being saved when the person returns, and an error if it is refused', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const { backend, open, turn, isOn, leave } = await openPane()
  const answer = backend.control.hold('UpdateUserEmailSettingsMutation', {
    errors: [{ message: 'No', extensions: { display: false } }],
  })
  await turn()
  await leave()
  await open()
  await waitFor(() => expect(isOn()).toBe(true))
  await leave()
  answer()
  await screen.findByText('Sorry, something went wrong. Please try again.')
  await open()
  await waitFor(() => expect(isOn()).toBe(false))
})
