import { render, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { useState } from 'react'
import { expect, it, vi } from 'vitest'
import { DrawerSelector } from './DrawerSelector'

const GROUPS = [
  { id: '1', name: 'Owls' },
  { id: '2', name: 'Larks' },
  { id: '3', name: 'Closed', disabled: true },
].map((group) => ({ ...group, value: group, renderLabel: () => <b>{group.name}</b> }))

const selectOption = vi.fn()
const onClickRadioItem = vi.fn()

function Field({ options = GROUPS }) {
  const [id, setId] = useState<string | undefined>('gone')
  selectOption.mockImplementation((group) => setId(group?.id))
  return (
    <DrawerSelector
      options={options}
      selectedOptionId={id}
      selectOption={selectOption}
      placeholder="Choose a group"
      drawerTitle="Group"
      drawerEmptyStateText="No groups"
      onClickRadioItem={onClickRadioItem}
    />
  )
}

const tap = (role: string, name: string | RegExp) => userEvent.click(screen.getByRole(role, { name }))

it('tells its owner about a choice once it is applied, and forgets one that is cancelled', async () => {
  render(<Field />)
  await tap('button', /Choose a group$/)
  await tap('radio', 'Owls')
  await tap('button', 'Cancel')
  expect(selectOption).not.toHaveBeenCalled()

  await tap('button', /Choose a group$/)
  await tap('radio', 'Larks')
  await tap('radio', 'Closed')
  expect(onClickRadioItem).toHaveBeenLastCalledWith(expect.objectContaining({ id: '3' }))
  await tap('button', 'Apply')
  expect(selectOption).toHaveBeenCalledExactlyOnceWith(GROUPS[1]!.value)

  await tap('button', 'Clear')
  expect(selectOption).toHaveBeenLastCalledWith(null)
  expect(screen.queryByRole('dialog'), 'the drawer opens').toBeNull()
  expect(screen.getByRole('button', { name: /Choose a group$/ })).toBeTruthy()
})

it('applies nothing if there is nothing to choose', async () => {
  render(<Field options={[]} />)
  await tap('button', /Choose a group$/)
  expect(screen.getByText('No groups')).toBeTruthy()
  await tap('button', 'Apply')
  expect(selectOption).toHaveBeenLastCalledWith(null)
})
