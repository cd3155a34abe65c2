import { screen, waitFor } from '@testing-library/react'
import { graphql } from 'react-relay'
import { MemoryRouter } from 'react-router'
import { expect, it, vi } from 'vitest'
import type { PostDetailCardTest_Query } from '@/__generated__/PostDetailCardTest_Query.graphql'
import { AnalyticsContext } from '@/core/analytics/AnalyticsContext'
import { QueryView } from '@/core/graphql/QueryView'
import { ToastProvider } from '@/ui/toasts/ToastProvider'
import { Address, getAddress } from '../../../testing/Address'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import PostPreviewCard from '../card/PostPreviewCard'
import './PostDetailCard'

/** Ada opens a post. */
async function openPost(post: { authorId: string; visibility: string }) {
  const backend = startBackend()
  const record = {
    id: 'ducks-post',
    createdAt: new Date().toISOString(),
    photoIds: ['ducks'],
    body: 'Ducks!',
    ...post,
  }
  const ducks = {
    id: 'ducks',
    mapObjectType: 'POST',
    isHidden: false,
    place: { lat: 1, lng: 2 },
    post: record,
  } as const
  backend.data.mapObjects.placed.set(record.id, ducks)
  const trackClientAction = vi.fn(async () => {})
  const { user } = renderWithBackend(
    <MemoryRouter>
      <AnalyticsContext value={{ trackClientAction } as never}>
        <ToastProvider>
          <QueryView<PostDetailCardTest_Query>
            query={graphql`
          query PostDetailCardTest_Query {
            me {
              ...PostPreviewCard_me
            }
            postById(postId: "ducks-post") {
              ...PostPreviewCard_post
            }
          }
        `}
            variables={{}}
          >
            {({ me, postById }) => (
              <PostPreviewCard me={me!} post={postById!} mapObjectId="ducks" onLocationClick={() => {}} />
            )}
          </QueryView>
        </ToastProvider>
      </AnalyticsContext>
      <Address />
    </MemoryRouter>,
    backend,
  )
  const press = async (name: string | RegExp) => user.click(await screen.findByRole('button', { name }))
  await press('Ducks!')
  await screen.findByRole('button', { name: 'More options' })
  return { backend, record, trackClientAction, user, press }
}

const findAudience = () => screen.queryByRole('button', { name: /^Who can see your post/ })

it.each([
  ['ada', 'EVERYONE', ['Share', 'Delete Post']],
  ['ada', 'FRIENDS', ['Delete Post']],
  ['bruno', 'EVERYONE', ['Share', 'Report Post']],
  ['bruno', 'FRIENDS', ['Report Post']],
])('of a post by %s for %s, Ada can %j', async (authorId, visibility, options) => {
  const { press } = await openPost({ authorId, visibility })
  expect(Boolean(findAudience())).toBe(authorId === 'ada')
  await press('More options')
  const drawer = await screen.findByRole('dialog', { name: 'More options' })
  expect([...drawer.querySelectorAll('[role=button]')].map(({ textContent }) => textContent)).toEqual(options)
})

it('closes when it was sent into a conversation, which opens', async () => {
  const { backend, trackClientAction, user, press } = await openPost({
    authorId: 'bruno',
    visibility: 'EVERYONE',
  })
  await press('More options')
  await press('Share')
  await user.click(await screen.findByText('Lake crew'))
  await press('Send')
  await waitFor(() => expect(getAddress()).toBe('/messages/channel/lake-crew'))
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
  expect(backend.data.messages.get('lake-crew')).toMatchObject([
    { metadata: { mapObjectSnapshot: { id: 'ducks' } } },
  ])
  const payload = { dropId: 'ducks', hasRaid: false, isPost: true }
  expect(trackClientAction.mock.calls).toEqual([['ShareMapObject', payload]])
})

it('shows a new audience at once, and the old one when the change is refused', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const { backend, record, press } = await openPost({ authorId: 'ada', visibility: 'EVERYONE' })
  backend.control.answer('UpdatePostMutation', { status: 500 })
  await press('Who can see your post? Everyone')
  await press('Only me')
  expect(findAudience()?.textContent).toBe('Only me')
  await screen.findByText('Sorry, something went wrong. Please try again.', {}, { timeout: 3000 })
  expect(findAudience()?.textContent).toBe('Everyone')

  await press('Who can see your post? Everyone')
  await press('Friends')
  await waitFor(() => expect(record.visibility).toBe('FRIENDS'), { timeout: 3000 })
  expect(findAudience()?.textContent).toBe('Friends')
})
