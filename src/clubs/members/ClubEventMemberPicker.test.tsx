import { screen, waitFor } from '@testing-library/react'
import { useState } from 'react'
import { expect, it, vi } from 'vitest'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { typeText } from '../../../testing/typeText'
import ClubEventMemberPicker from './ClubEventMemberPicker'
import type { PickerUser } from './PickerUser'

const ADA: PickerUser = { id: 'ada', name: 'Ada Fernsby', username: 'ada' }
const onUsersUpdated = vi.fn<(users: PickerUser[]) => void>()
const getInvited = () => onUsersUpdated.mock.lastCall?.[0].map(({ id }) => id)

function Picker({ selected = [ADA] }) {
  const [allInvited, setAllInvited] = useState(false)
  return (
    <ClubEventMemberPicker
      clubId="riverside-raiders"
      initiallySelectedUsers={selected}
      onUsersUpdated={onUsersUpdated}
      disabledUserIds={['ada']}
      allInvited={allInvited}
      toggleAllInvited={() => setAllInvited(!allInvited)}
    />
  )
}

/** Each row is a check box, and contains a second one that is purely visual. */
const getRows = () =>
  screen
    .getAllByRole('checkbox')
    .filter(({ tagName }) => tagName === 'BUTTON')
    .map(({ textContent }) => textContent)
const find = async (name: string) => (await screen.findAllByRole('checkbox', { name }))[0]!

it('finds people far down in the club, and keeps them at the top once they are picked', async () => {
  const backend = startBackend()
  const { blocks } = backend.data
  blocks.get('ada').blockedIds = ['simran-singh', 'daan-jansen']
  blocks.get('selam-haile').blockedIds = ['ada']
  const { user } = renderWithBackend(<Picker />, backend)
  await screen.findByText('Bruno Okafor')
  expect(getRows().slice(0, 5)).toEqual([
    'All Members',
    'Ada Fernsby',
    'Bruno Okafor',
    'Lars Hansen',
    'Thibault Leblanc',
  ])
  expect(screen.getByText('Ada Fernsby').style.color).toBe('var(--text-club-owner)')
  expect(screen.getByText('214 members')).toBeTruthy()

  typeText('jansen ')
  await screen.findByText('Sanne Jansen')
  expect(getRows()).toEqual(['Joris Jansen', 'Sanne Jansen'])
  await user.click(await find('Sanne Jansen'))
  typeText('')
  await screen.findByText('Bruno Okafor')
  await user.click(await find('Bruno Okafor'))
  await user.click(await find('Ada Fernsby'))
  expect(getInvited()).toEqual(['ada', 'sanne-jansen', 'bruno'])
  expect(getRows().slice(0, 4)).toEqual(['All Members', 'Sanne Jansen', 'Ada Fernsby', 'Bruno Okafor'])
})

it('shows who was picked before, and doesn’t let anybody be ticked while the whole club is invited', async () => {
  const { user } = renderWithBackend(
    <Picker selected={[ADA, { id: 'sanne-jansen', name: 'Sanne Jansen' }]} />,
  )
  await user.click(await find('All Members'))
  onUsersUpdated.mockClear()
  await user.click(await find('Sanne Jansen'))
  typeText('grace')
  await user.click(await find('Grace Wright'))
  expect(onUsersUpdated).not.toHaveBeenCalled()

  typeText('')
  await user.click(await find('All Members'))
  await user.click(await find('Sanne Jansen'))
  expect(getInvited()).toEqual(['ada'])
})

it('says so if a search fails, which is not the same as finding nobody', async () => {
  const { backend } = renderWithBackend(<Picker />)
  await screen.findByText('Bruno Okafor')
  backend.control.answer('searchUsersInClub_Query', { status: 503 })
  typeText('bruno')
  await waitFor(() => expect(screen.getByRole('status').textContent).toMatch(/^Sorry/))
  typeText('nobody')
  await waitFor(() => expect(screen.getByRole('status').textContent).toBe('No one found'))
})

it('goes on loading while the list is shorter than the screen', async () => {
  vi.spyOn(HTMLElement.prototype, 'clientHeight', 'get').mockReturnValue(600)
  const getPeople = () => screen.queryAllByRole('listitem')
  vi.spyOn(HTMLElement.prototype, 'scrollHeight', 'get').mockImplementation(() => getPeople().length * 10)
  const backend = startBackend()
  // The list leaves out people who have blocked each other.
  backend.data.blocks.clear()
  renderWithBackend(<Picker />, backend)
  await waitFor(() => expect(getPeople()).toHaveLength(100))
  expect(backend.control.getReceived('ClubMembersConnectionLoaderQuery')).toHaveLength(2)
})
