import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { TestListIds } from '@/ui/test-ids'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { signIn, startBackend } from '../../../testing/startBackend'
import { typeText } from '../../../testing/typeText'
import CorvantaUserFriendsListConnectionLoader from './CorvantaUserFriendsListConnectionLoader'

const SEARCH = 'CorvantaUserFriendsListFragment_Query'

async function open() {
  const backend = startBackend()
  signIn(backend, 'quirin')
  const updateSelectedUserIds = vi.fn()
  renderWithBackend(
    <CorvantaUserFriendsListConnectionLoader
      hiddenUserIds={['zora']}
      updateSelectedUserIds={updateSelectedUserIds}
    />,
    backend,
  )
  await screen.findByText('Ari Cohen')
  const getNames = () =>
    [...document.querySelectorAll(`[data-test-list-id=${TestListIds.UserDetailsId}]`)].map(
      ({ textContent }) => textContent,
    )
  return { backend, updateSelectedUserIds, getNames }
}

it('finds friends from all pages, who stay chosen, but nobody who is there already', async () => {
  const { updateSelectedUserIds, getNames } = await open()
  expect(getNames()).not.toContain('Zora Malik')
  // Her page has not been loaded.
  typeText('parisa')
  await waitFor(() => expect(getNames()).toEqual(['Parisa Abadi']))
  fireEvent.click(screen.getByText('Parisa Abadi'))
  await screen.findByText('Ari Cohen')
  expect(updateSelectedUserIds).toHaveBeenLastCalledWith(['parisa-abadi'])
  typeText('zora')
  await screen.findByText('No one found')
  expect(screen.getByRole('button', { name: 'Remove, Parisa Abadi' })).toBeTruthy()
})

it('finds nobody while searches fail, and searches again when the network is back', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const { backend, getNames } = await open()
  backend.control.answer(SEARCH, { status: 500 })
  typeText('parisa')
  await screen.findByText('No one found')
  act(() => void window.dispatchEvent(new Event('online')))
  await waitFor(() => expect(getNames()).toEqual(['Parisa Abadi']))
})
