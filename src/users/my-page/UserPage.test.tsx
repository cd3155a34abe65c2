import { screen } from '@testing-library/react'
import { MemoryRouter } from 'react-router'
import { expect, it, vi } from 'vitest'
import { JS_VERSION } from '@/core/config/build'
import { VersionInfoContext } from '@/core/device/VersionInfoContext'
import { openApp } from '../../../testing/openApp'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { signIn, startBackend } from '../../../testing/startBackend'
import { UserPage } from './UserPage'

it('lets people open the settings, and so log out, even if their profile can’t be loaded', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const backend = startBackend()
  backend.control.answer('UserPage_Query', { status: 500 })
  const { user } = await openApp('/user', { backend })
  await screen.findByText(/trouble loading/)
  await user.click(screen.getByRole('button', { name: 'Settings' }))
  expect(await screen.findByText('Log Out')).toBeTruthy()
})

it.each([
  { person: 'ada', appVersion: '2.1.0', line: `v2.1.0, JS: v${JS_VERSION}` },
  { person: 'bruno', appVersion: '2.1.0', line: 'v2.1.0' },
  { person: 'ada', appVersion: '', line: undefined },
])('$person with app version "$appVersion" sees $line', async ({ person, appVersion, line }) => {
  const backend = startBackend()
  signIn(backend, person)
  renderWithBackend(
    <MemoryRouter initialEntries={['/user']}>
      <VersionInfoContext value={{ appVersion, isLoaded: true }}>
        <UserPage />
      </VersionInfoContext>
    </MemoryRouter>,
    backend,
  )
  await screen.findByRole('button', { name: 'Add Friends' })
  expect(screen.queryByText(/^v\d/)?.textContent).toBe(line)
})
