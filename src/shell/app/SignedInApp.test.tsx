import { screen, waitFor } from '@testing-library/react'
import { beforeEach, expect, it, vi } from 'vitest'
import '@/clubs/page/ClubsPageView'
import { corruptField } from '../../../testing/corruptField'
import { openApp } from '../../../testing/openApp'
import { startBackend } from '../../../testing/startBackend'

beforeEach(() => void vi.spyOn(console, 'error').mockReturnValue())

const unreadable = () => {
  throw new Error('Unreadable')
}

const findHeading = (name: string) => screen.findByRole('heading', { name })

it('only loses the content of one page when a group can’t be read, until that is fixed', async () => {
  const backend = startBackend()
  const club = backend.data.clubs[0]!
  const mended = { value: club.roles }
  Object.defineProperty(club, 'roles', { configurable: true, get: unreadable })
  const { user } = await openApp(`/clubs?clubId=${club.id}`, { backend })
  expect(await screen.findByText("Sorry, we couldn't load this group")).toBeTruthy()

  await user.click(screen.getByRole('link', { name: /^Notifications/ }))
  expect(await findHeading('Notifications')).toBeTruthy()
  await user.click(screen.getByRole('link', { name: /^Groups/ }))
  Object.defineProperty(club, 'roles', mended)
  await user.click(screen.getByRole('button', { name: 'Reload' }))
  expect(await screen.findByText(/^214 members/)).toBeTruthy()
})

it.each([
  ['stays when the backend says who they are when asked again', false, 'heading', 'Groups'],
  ['is signed out when it does not', true, 'button', 'Sign in'],
])('somebody who is missing from an answer %s', async (_, isOver, role, name) => {
  const { backend, user } = await openApp('/notifications')
  expect(await findHeading('Notifications')).toBeTruthy()
  backend.control.answer('Clubs_page_Query', { body: { data: { me: null } } })
  if (isOver) backend.control.answer('checkSession_Query', { body: { data: { me: null } } })
  await user.click(screen.getByRole('link', { name: /^Groups/ }))
  await waitFor(() => expect(backend.control.getReceived('checkSession_Query')).toHaveLength(2))
  expect(await screen.findByRole(role, { name })).toBeTruthy()
})

it('closes the app for a while when answers keep lacking the person, and asks for nothing in the meantime', async () => {
  const { backend, user } = await openApp('/notifications')
  expect(await findHeading('Notifications')).toBeTruthy()
  backend.control.answer('Clubs_page_Query', { times: 400, body: { data: { me: null } } })
  await user.click(screen.getByRole('link', { name: /^Groups/ }))
  expect(await screen.findByRole('button', { name: 'Retry' })).toBeTruthy()
  expect(backend.control.getReceived('Clubs_page_Query').length).toBeLessThan(5)
})

it('opens for somebody who has seen nothing yet and was never reset, also without settings', async () => {
  const backend = startBackend()
  Object.defineProperty(backend.data.settings, 'client', { get: unreadable })
  corruptField('ada', 'interactionHistory')
  corruptField('ada', 'hasAcknowledgedReset')
  await openApp('/clubs', { backend })
  expect(await findHeading('Groups')).toBeTruthy()
})

it('reports the address that opened the app without anything secret or personal in it', async () => {
  const { backend } = await openApp(
    '/clubs?entry=mail&email=ada%40a.example&birthday=1990-05-04&code=7&action=viewUser',
  )
  await waitFor(() => expect(backend.data.analytics).toHaveLength(1))
  expect(backend.data.analytics[0]).toMatchObject({
    actionType: 'StartQuillmar',
    payload: {
      pathname: '/clubs',
      search: '?entry=mail&email=***&birthday=***&code=***',
      action: 'viewUser',
    },
  })
})
