import { screen, waitFor, within } from '@testing-library/react'
import { expect, it } from 'vitest'
import type { Backend } from '../../../backend/createBackend'
import { openApp } from '../../../testing/openApp'
import { startBackend } from '../../../testing/startBackend'

const findDialog = (name: string) => screen.findByRole('dialog', { name })
/** Leaves out dialogs that are closing. */
const getOpenDialogs = () => screen.queryAllByRole('dialog').filter((dialog) => !dialog.inert)

/** Opens the app and presses a button in each dialog that comes up. */
async function meet(path: string, dialogs: Record<string, string>, backend: Backend) {
  const { user, unmount } = await openApp(path, { backend })
  for (const [name, button] of Object.entries(dialogs)) {
    const dialog = await findDialog(name)
    expect(getOpenDialogs()).toEqual([dialog])
    await user.click(within(dialog).getByText(button))
  }
  await screen.findByRole('button', { name: 'Map' })
  expect(getOpenDialogs()).toEqual([])
  unmount()
}

it('a channel shows its banner and its announcements once, one after the other', async () => {
  const backend = startBackend()
  const lumarch = backend.data.activity.channels.find(({ id }) => id === 'lumarch')!
  lumarch.welcomeBanner = { title: 'Welcome to Lumarch', bodyMd: '' }
  const path = '/activity-center/lumarch'
  await meet(path, { 'Welcome to Lumarch': 'Got it', 'A portal opens': 'Not now' }, backend)
  await meet(path, { 'A new season': 'Got it' }, backend)
  await meet(path, {}, backend)
})

it('people who could become ambassadors are asked until they opt out', async () => {
  const backend = startBackend()
  const ada = backend.data.accounts.people.find(({ id }) => id === 'ada')!
  ada.remoteConfigFlags = ['is_ca_cl_candidate']
  ada.featureFlags = ['show_ca_cl_modal']
  const title = 'Apply to become a Community Ambassador!'
  const path = '/activity-center/morletta'
  await meet(path, { [title]: 'Not now' }, backend)
  const { user, unmount } = await openApp(path, { backend })
  await findDialog(title)
  await user.click(screen.getByText("Don't show again"))
  await user.click(screen.getByText('Not now'))
  await waitFor(() => expect(ada.interactionHistory).toHaveProperty('has_seen_ca_cl_modal'))
  unmount()
  await meet(path, {}, backend)
})
