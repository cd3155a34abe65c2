import { screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { renderWithBackend } from '../../../../testing/renderWithBackend'
import { startBackend } from '../../../../testing/startBackend'
import { ClubsDropdownQR } from './ClubsDropdownQR'

const QUERY = 'ClubsDropdownQR_Query'
const selectClub = vi.fn()
const field = <ClubsDropdownQR selectedClub={undefined} selectClub={selectClub} />

it('opens before the clubs have loaded, and then offers those that the person runs', async () => {
  const backend = startBackend()
  const release = backend.control.hold(QUERY)
  const [club] = backend.data.clubs
  club!.place = { lat: 52.38, lng: 4.64 }
  const { user } = renderWithBackend(field, backend)
  await user.click(screen.getByRole('button', { name: /Select a Group$/ }))
  expect(screen.getByRole('dialog').textContent).toBe('Select a group for your meetupApplyCancel')

  release()
  await user.click(await screen.findByRole('radio', { name: /^Riverside Raiders/ }))
  expect(screen.getByText(/^214 members • \w.*, \w/)).toBeTruthy()
  await user.click(screen.getByRole('button', { name: 'Apply' }))
  expect(selectClub).toHaveBeenCalledExactlyOnceWith({
    id: 'riverside-raiders',
    name: 'Riverside Raiders',
    memberCount: 214,
    avatarUrl: expect.stringContaining('riverside-raiders'),
    badges: [],
    createdByCommunityAmbassador: false,
  })
})

it('says who may choose a club if the person runs none, and is gone if the clubs can’t be loaded', async () => {
  const backend = startBackend()
  for (const club of backend.data.clubs) club.creatorId = 'bruno'
  const { user, unmount } = renderWithBackend(field, backend)
  await user.click(screen.getByRole('button', { name: /Select a Group$/ }))
  await screen.findByText(/^No eligible Groups found/)

  unmount()
  const broken = startBackend()
  broken.control.answer(QUERY, { status: 503 })
  renderWithBackend(field, broken)
  await expect.poll(() => screen.queryByRole('button')).toBeNull()
})
