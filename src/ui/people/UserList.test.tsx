import { render, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { expect, it, vi } from 'vitest'
import { UserList } from './UserList'
import { UserProfileDialogContext } from './UserProfileDialogContext'

const USERS = [
  { id: 'ada', name: 'Ada', details: '@ada', isHost: true },
  { id: '', name: 'Bruno', details: '' },
]

it('reports a tap on a row with the whole record, and opens the profile on a tap on an active avatar', async () => {
  const onClickUser = vi.fn()
  const viewUser = vi.fn()
  render(
    <UserProfileDialogContext value={{ viewUser }}>
      <UserList users={USERS} onClickUser={onClickUser} useActiveAvatar />
    </UserProfileDialogContext>,
  )
  await userEvent.click(screen.getByText('@ada'))
  expect(onClickUser).toHaveBeenLastCalledWith(USERS[0])
  await userEvent.click(screen.getByText('A'))
  expect(viewUser).toHaveBeenCalledExactlyOnceWith('ada', undefined)
  expect(onClickUser).toHaveBeenCalledOnce()
  // There is no profile to open, so the tap goes to the row.
  await userEvent.click(screen.getByText('B'))
  expect(onClickUser).toHaveBeenLastCalledWith(USERS[1])
})

it('leaves out what a screen renders itself, and has nothing to tap without a handler', () => {
  const unused = vi.fn()
  render(
    <UserList
      users={USERS}
      renderUserListItem={({ name, isHost }) => `${name}${isHost ? ', host' : ''}`}
      renderAvatar={unused}
      renderUserListName={unused}
      renderEndAdornment={({ name }) => `Remove ${name}`}
    />,
  )
  expect(screen.getAllByRole('listitem').map((row) => row.textContent)).toEqual([
    'Ada, hostRemove Ada',
    'BrunoRemove Bruno',
  ])
  expect(unused).not.toHaveBeenCalled()
  expect(screen.queryByRole('button')).toBeNull()
})
