import { screen } from '@testing-library/react'
import { MemoryRouter } from 'react-router'
import { expect, it, vi } from 'vitest'
import { encodeActionData } from '@/core/navigation/url-actions/actionData'
import { useUrlAction } from '@/core/navigation/url-actions/UrlActionContext'
import { UrlActionProvider } from '@/core/navigation/url-actions/UrlActionProvider'
import { UserProfileDialogContext } from '@/ui/people/UserProfileDialogContext'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { ViewUserActionHandler } from './ViewUserActionHandler'

const Waiting = () => `Waiting: ${useUrlAction().pendingAction?.actionName ?? 'nothing'}`

it.each([
  { action: 'viewUser', data: { userId: 'bruno' }, opened: [['bruno']], waiting: 'nothing' },
  { action: 'viewUser', data: {}, opened: [], waiting: 'nothing' },
  { action: 'showTeamUp', data: { userId: 'bruno' }, opened: [], waiting: 'showTeamUp' },
])('an address with $action and $data opens $opened', async ({ action, data, opened, waiting }) => {
  const viewUser = vi.fn()
  renderWithBackend(
    <MemoryRouter initialEntries={[`/clubs?action=${action}&actionData=${encodeActionData(data)}`]}>
      <UrlActionProvider>
        <UserProfileDialogContext value={{ viewUser }}>
          <ViewUserActionHandler />
          <Waiting />
        </UserProfileDialogContext>
      </UrlActionProvider>
    </MemoryRouter>,
  )
  expect(await screen.findByText(`Waiting: ${waiting}`)).toBeTruthy()
  expect(viewUser.mock.calls).toEqual(opened)
})
