import { act, fireEvent, render, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { expect, it, vi } from 'vitest'
import { useSearch } from '@/core/graphql/useSearch'
import { typeText } from '../../../testing/typeText'
import { SearchableUserMultiSelect } from './SearchableUserMultiSelect'

const USERS = ['Ada', 'Bruno', 'Cleo'].map((name) => ({ id: name, name, username: name.toLowerCase() }))

const onUsersUpdated = vi.fn()
const find = vi.fn(async (text: string) => USERS.filter(({ name }) => name === text))

const Friends = () => (
  <SearchableUserMultiSelect
    users={USERS}
    initiallySelectedUsers={USERS.slice(0, 1)}
    disabledUserIds={['Ada']}
    onUsersUpdated={onUsersUpdated}
    search={useSearch({ find, report: () => {} })}
    label="Friends"
    renderScrollableContainer={(people) => (
      <section aria-label="People" style={{ overflowY: 'auto' }}>
        {people}
      </section>
    )}
  />
)

it('chooses people from the whole list and from what a search finds', async () => {
  render(<Friends />)
  // Each row has two check boxes: the row itself, and the visible box in it, which is inert.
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
  const view = screen.getByRole('region', { name: 'People' })
  view.scrollTop = 50
  await search('Bruno')
  expect(view.scrollTop).toBe(0)
  expect(screen.queryByText('Friends')).toBeNull()
  fireEvent.click(person('Bruno'))
  expect(onUsersUpdated.mock.calls.map(([users]) => users.map(({ id }: { id: string }) => id))).toEqual([
    ['Ada', 'Bruno'],
    ['Ada'],
  ])
  await search('Nobody')
  expect(screen.getByRole('status').textContent).toBe('No results found')
  find.mockRejectedValueOnce(new Error('No answer'))
  await search('Cleo')
  expect(screen.getByRole('status').textContent).toMatch(/^Sorry/)
  await search('')
  expect(screen.getByText('@cleo')).toBeTruthy()
  vi.useRealTimers()
})
