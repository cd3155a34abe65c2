import { screen, waitFor, within } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { ReportContext } from '@/ui/people/ReportContext'
import { UserProfileDialogContext } from '@/ui/people/UserProfileDialogContext'
import { UINavPane } from '@/ui/slides/UINavPane'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { typeText } from '../../../testing/typeText'
import UserManageFriendsPage from './UserManageFriendsPage'

const button = (name: string) => screen.getByRole<HTMLButtonElement>('button', { name })

it('removes friends in edit mode, until nobody is left', async () => {
  const viewUser = vi.fn()
  const backend = startBackend()
  backend.control.changePerson('ada', { friendIds: ['bruno', 'greta', 'yumi-ito'] })
  const { user } = renderWithBackend(
    <UserProfileDialogContext value={{ viewUser }}>
      <UINavPane title="Friends">
        <UserManageFriendsPage />
      </UINavPane>
    </UserProfileDialogContext>,
    backend,
  )
  await screen.findByRole('heading', { name: '3 Friends' })
  await user.click(screen.getByText('@greta'))
  expect(viewUser).toHaveBeenCalledExactlyOnceWith('greta', ReportContext.MANAGE_FRIENDS)

  await user.click(button('Edit'))
  typeText('yumi')
  expect(button('Edit').disabled).toBe(true)
  typeText('')
  expect(screen.queryByRole('button', { name: /^Unfriend/ })).toBeNull()

  await user.click(button('Edit'))
  vi.spyOn(console, 'error').mockReturnValue()
  backend.control.answer('RemoveFriendMutation', { status: 500 })
  await user.click(button('Unfriend, Bruno Okafor'))
  await user.click(await screen.findByRole('button', { name: 'Unfriend' }))
  await within(await screen.findByRole('alert')).findByText('Sorry, something went wrong.')
  await user.click(button('Cancel'))
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())

  // Only the answer is lost.
  backend.control.answer('RemoveFriendMutation', { status: 504, isDone: true })
  for (const [name, count] of [
    ['Bruno Okafor', '2 Friends'],
    ['Greta Novak', '1 Friend'],
  ] as const) {
    await user.click(button(`Unfriend, ${name}`))
    await user.click(await screen.findByRole('button', { name: 'Unfriend' }))
    await screen.findByRole('heading', { name: count })
    await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
  }
  expect(button('Edit').disabled).toBe(true)
  expect(viewUser).toHaveBeenCalledOnce()
})

it('names friends who have not chosen a username', async () => {
  const backend = startBackend()
  backend.control.changePerson('ada', { friendIds: ['bruno', 'greta'] })
  backend.control.changePerson('bruno', { username: '' })
  backend.control.changePerson('greta', { username: '', isOnApp: false })
  const { user } = renderWithBackend(
    <UINavPane title="Friends">
      <UserManageFriendsPage />
    </UINavPane>,
    backend,
  )
  await screen.findByText('Greta Novak')
  expect(screen.queryByText('@')).toBeNull()
  await user.click(button('Edit'))
  await user.click(button('Unfriend, Bruno Okafor'))
  await screen.findByText('Unfriend Bruno Okafor?')
})

it('says so when there are no friends, or when they can’t be loaded', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const backend = startBackend()
  backend.control.changePerson('ada', { friendIds: [] })
  backend.control.answer('UserManageFriendsPage_Query', { status: 500 })
  const { user } = renderWithBackend(
    <UINavPane title="Friends">
      <UserManageFriendsPage />
    </UINavPane>,
    backend,
  )
  expect(screen.getByRole('heading', { name: 'Friends' })).toBeTruthy()
  await user.click(await screen.findByRole('button', { name: 'Retry' }))
  expect(await screen.findByText('No friends yet.')).toBeTruthy()
  expect(screen.getByRole('heading', { name: '0 Friends' })).toBeTruthy()
  expect(document.querySelector('ion-input')).toBeNull()
})
