import { screen, waitFor } from '@testing-library/react'
import { MemoryRouter } from 'react-router'
import { expect, it, vi } from 'vitest'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { tap } from '../../../testing/tap'
import { PostSharingExperience } from './PostSharingExperience'

const post = {
  body: 'Ducks!',
  photoUrls: ['https://pictures.example/ducks'],
  author: { displayName: '', username: 'ada' },
  location: { latitude: 51.5, longitude: -0.25 },
  game: 'MRL',
}

interface Company {
  friendIds?: string[]
  hasConversations?: boolean
  hasGroups?: boolean
}

/** Ada has made a post. */
function open({ friendIds = [], hasConversations = false, hasGroups = false }: Company) {
  const backend = startBackend()
  backend.control.changePerson('ada', { friendIds })
  if (!hasConversations) backend.data.chat.channels = []
  if (!hasGroups) backend.data.clubs.length = 0
  const close = vi.fn()
  renderWithBackend(
    <MemoryRouter>
      <PostSharingExperience isOpen close={close} onDidDismiss={() => {}} post={post} mapObjectId="ducks" />
    </MemoryRouter>,
    backend,
  )
  return close
}

it.each<[Company, question: RegExp, buttons: string[]]>([
  [{ friendIds: ['bruno'], hasGroups: true }, /^Do you want to share it/, ['Friends', 'Groups']],
  [{ hasConversations: true }, /find a group/, ['Friends', 'Explore Groups']],
  // Yumi is a friend from a game, who does not use the app.
  [{ friendIds: ['yumi-ito'], hasGroups: true }, /find friends/, ['Add Friends', 'Groups']],
  [{}, /there is nobody/, ['Add Friends', 'Explore Groups']],
])('offers people with %j what they can do', async (company, question, buttons) => {
  open(company)
  await screen.findByText(question)
  const names = screen.getAllByRole('button').map(({ textContent }) => textContent)
  expect(names).toEqual([...buttons, 'No thanks'])
})

it('shares the post with friends or with groups', async () => {
  open({ hasConversations: true, hasGroups: true })
  await tap('Friends')
  await screen.findByText('Lake crew')
  expect(screen.queryByRole('button', { name: 'Night Owls' })).toBeNull()
  await tap('Back')
  await waitFor(() => expect(screen.getAllByRole('dialog')).toHaveLength(1))
  await tap('Groups')
  await screen.findByRole('button', { name: 'Night Owls' })
  expect(screen.queryByText('Lake crew')).toBeNull()
})

it('leads to friends and groups, and back', async () => {
  const close = open({})
  await tap('Explore Groups')
  await screen.findByRole('dialog', { name: 'Nearby Groups' })
  await tap('Back')
  await waitFor(() => expect(screen.getAllByRole('dialog')).toHaveLength(1))
  await tap('Add Friends')
  await screen.findByPlaceholderText('Find Friends')
  expect(close).not.toHaveBeenCalled()
})
