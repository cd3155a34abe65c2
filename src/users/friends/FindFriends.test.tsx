import { fireEvent, screen, waitFor } from '@testing-library/react'
import { beforeEach, expect, it, vi } from 'vitest'
import { OnboardingStore } from '@/core/storage/OnboardingStore'
import { ReportContext } from '@/ui/people/ReportContext'
import { UserProfileDialogContext } from '@/ui/people/UserProfileDialogContext'
import { goOffline } from '../../../testing/goOffline'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { typeText } from '../../../testing/typeText'
import { FindFriends } from './FindFriends'

const QUERY = 'FindFriendsFetcher_Query'
const viewUser = vi.fn()
const options = { onClickMessage: () => {} }

async function open() {
  const app = renderWithBackend(
    <UserProfileDialogContext value={{ viewUser }}>
      <FindFriends userProfileOptions={options} />
    </UserProfileDialogContext>,
  )
  await screen.findByText(/^Search for players/)
  return app
}
const button = (name: string) => screen.getByRole<HTMLButtonElement>('button', { name })
const search = (text: string) => {
  typeText(text)
  fireEvent.submit(document.querySelector('form')!)
}

beforeEach(() => {
  OnboardingStore.set('showAddFriendConfirmation', true)
})

it('searches for two or more letters, and can be cleared', async () => {
  const { user, backend } = await open()
  const countSearches = () => backend.control.getReceived(QUERY).length
  expect(button('Search').disabled).toBe(true)
  search(' p ')
  expect(button('Search').disabled).toBe(true)
  expect(await screen.findByText('Search must have at least 2 characters')).toBeTruthy()
  expect(countSearches()).toBe(1)

  typeText('pi')
  await user.click(button('Search'))
  await screen.findByText('Pilar Ortega')
  typeText('pi ')
  expect(button('Search').disabled).toBe(false)
  typeText('pi')
  await user.click(button('Clear'))
  await screen.findByText(/^Search for players/)
  search('nobody')
  await screen.findByText(/^No users with that name/)
  search('bruno')
  await screen.findByText('Everyone we found is already your friend.')
})

it('shows the results of the latest search, even if an earlier one is answered after it', async () => {
  const { backend } = await open()
  const release = backend.control.hold(QUERY)
  search('cleo')
  search('pilar')
  await screen.findByText('Pilar Ortega')
  release()
  await new Promise((resolve) => setTimeout(resolve, 20))
  expect(screen.queryByText('Cleo Marchetti')).toBeNull()
  expect(screen.getByText('Pilar Ortega')).toBeTruthy()
})

it('says that a search has failed, and waits for a retry or for the network', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const { backend } = await open()
  const expectRetry = () => screen.findByRole('button', { name: 'Retry' })
  backend.control.answer(QUERY, { status: 500 })
  search('pilar')
  await expectRetry()
  search('pilar')
  await screen.findByText('Pilar Ortega')

  const goOnline = goOffline()
  search('cleo')
  await expectRetry()
  expect(screen.queryByText('Pilar Ortega')).toBeNull()
  goOnline()
  expect(await screen.findByText('Cleo Marchetti')).toBeTruthy()
})

it('invites people after a question that can be turned off, accepts invitations, and opens profiles', async () => {
  const { user } = await open()
  search('ma')
  await user.click(await screen.findByRole('button', { name: 'Add, Cleo Marchetti' }))
  await user.click(await screen.findByRole('checkbox'))
  await user.click(button('Add Friend'))
  await waitFor(() => expect(document.activeElement).toBe(button('Pending, Cleo Marchetti')))
  await user.click(button('Add, Emma Lindqvist'))
  await screen.findByRole('button', { name: 'Pending, Emma Lindqvist' })

  search('lena')
  await user.click(await screen.findByRole('button', { name: /^Add, Lena/ }))
  await user.click(await screen.findByRole('button', { name: /^Friend, Lena/ }))
  expect(viewUser).not.toHaveBeenCalled()

  await user.click(screen.getByText('@lena'))
  expect(viewUser).toHaveBeenCalledExactlyOnceWith('lena', ReportContext.FIND_FRIENDS, options)
})
