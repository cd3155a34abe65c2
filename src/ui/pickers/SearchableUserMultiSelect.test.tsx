import { act, fireEvent, render, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { expect, it, vi } from 'vitest'
import { typeText } from '../../../testing/typeText'
import { SearchableUserMultiSelect } from './SearchableUserMultiSelect'

const USERS = ['Ada', 'Bruno', 'Cleo'].map((name) => ({ id: name, name, username: name.toLowerCase() }))

it('chooses people from the whole list and from what a search finds', async () => {
  const onUsersUpdated = vi.fn()
  const onSearchStrChanged = vi.fn()
  render(
    <SearchableUserMultiSelect
      users={USERS}
      initiallySelectedUsers={USERS.slice(0, 1)}
      disabledUserIds={['Ada']}
      onUsersUpdated={onUsersUpdated}
      onSearchStrChanged={onSearchStrChanged}
      searchUsersByName={async (text) => USERS.filter(({ name }) => name === text)}
      label="Friends"
    />,
  )
  // The second box of each row is only to be seen.
  const person = (name: string) => screen.getAllByRole('checkbox', { name })[0]!
  const isTicked = (name: string) => person(name).getAttribute('aria-checked')

  await userEvent.click(person('Ada'))
  expect([isTicked('Ada'), isTicked('Bruno')]).toEqual(['true', 'false'])
  expect(onUsersUpdated).not.toHaveBeenCalled()
  await userEvent.click(screen.getByText('@bruno'))
  expect(isTicked('Bruno')).toBe('true')

  vi.useFakeTimers()
  const search = async (value: string) => {
    typeText(value)
    await act(() => vi.advanceTimersByTimeAsync(500))
  }
  await search('Bruno')
  expect(screen.queryByText('Friends')).toBeNull()
  fireEvent.click(person('Bruno'))
  expect(onUsersUpdated.mock.calls.map(([users]) => users.map(({ id }: { id: string }) => id))).toEqual([
    ['Ada', 'Bruno'],
    ['Ada'],
  ])
  await search('Nobody')
  expect(screen.getByRole('status').textContent).toBe('No results found')
  await search('')
  expect(screen.getByText('@cleo')).toBeTruthy()
  expect(onSearchStrChanged.mock.calls.flat()).toEqual(['Bruno', 'Nobody', ''])
  vi.useRealTimers()
})
