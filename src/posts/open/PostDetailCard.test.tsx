import { screen, waitFor } from '@testing-library/react'
import { graphql } from 'react-relay'
import { MemoryRouter } from 'react-router'
import { expect, it, vi } from 'vitest'
import type { PostDetailCardTest_Query } from '@/__generated__/PostDetailCardTest_Query.graphql'
import { AnalyticsContext } from '@/core/analytics/AnalyticsContext'
import { QueryView } from '@/core/graphql/QueryView'
import { ToastProvider } from '@/ui/toasts/ToastProvider'
import { putPostOnMap } from '../../../backend/posts/putPostOnMap'
import { Address, getAddress } from '../../../testing/Address'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import type { PostVisibility } from '../audience/PostVisibility'
import PostPreviewCard from '../card/PostPreviewCard'
import './PostDetailCard'

/** Shows Ada the card of a post. */
async function showCard(authorId: string, visibility: PostVisibility) {
  const backend = startBackend()
  const content = { photoIds: ['ducks'], body: 'Ducks!', authorId, visibility }
  const { post } = putPostOnMap(backend.data, 'ducks', { lat: 1, lng: 2 }, content)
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
            mapObjectsById(ids: ["ducks"]) {
              post {
                ...PostPreviewCard_post
              }
            }
          }
        `}
            variables={{}}
          >
            {({ me, mapObjectsById: [ducks] }) =>
              ducks?.post && (
                <PostPreviewCard me={me!} post={ducks.post} mapObjectId="ducks" onLocationClick={() => {}} />
              )
            }
          </QueryView>
        </ToastProvider>
      </AnalyticsContext>
      <Address />
    </MemoryRouter>,
    backend,
  )
  const press = async (name: string | RegExp) => user.click(await screen.findByRole('button', { name }))
  await screen.findByRole('button', { name: 'Ducks!' })
  return { backend, post, trackClientAction, user, press }
}

async function openPost(...post: Parameters<typeof showCard>) {
  const shown = await showCard(...post)
  await shown.press('Ducks!')
  await screen.findByRole('button', { name: 'More options' })
  return shown
}

const findAudience = () => screen.queryByRole('button', { name: /^Who can see your post/ })

it.each<[authorId: string, PostVisibility, options: string[]]>([
  ['ada', 'EVERYONE', ['Share', 'Delete Post']],
  ['ada', 'FRIENDS', ['Delete Post']],
  ['bruno', 'EVERYONE', ['Share', 'Report Post']],
  ['bruno', 'FRIENDS', ['Report Post']],
])('with a post by %s for %s, lets Ada %j', async (authorId, visibility, options) => {
  const { press } = await openPost(authorId, visibility)
  expect(Boolean(findAudience())).toBe(authorId === 'ada')
  await press('More options')
  const drawer = await screen.findByRole('dialog', { name: 'More options' })
  expect([...drawer.querySelectorAll('[role=button]')].map(({ textContent }) => textContent)).toEqual(options)
})

it('closes after it was sent to a conversation, which opens', async () => {
  const { backend, trackClientAction, user, press } = await openPost('bruno', 'EVERYONE')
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
  const { backend, post, press } = await openPost('ada', 'EVERYONE')
  backend.control.answer('UpdatePostMutation', { status: 500, times: 2 })
  await press('Who can see your post? Everyone')
  await press('Only me')
  expect(findAudience()?.textContent).toBe('Only me')
  await screen.findByText('Sorry, something went wrong. Please try again.')
  expect(findAudience()?.textContent).toBe('Everyone')

  await press('Who can see your post? Everyone')
  await press('Friends')
  await waitFor(() => expect(post.visibility).toBe('FRIENDS'))
  expect(findAudience()?.textContent).toBe('Friends')
})

it('is deleted although the response was lost', async () => {
  const { backend, press } = await openPost('ada', 'EVERYONE')
  vi.spyOn(console, 'error').mockImplementation(() => {})
  backend.control.answer('DeletePostMutation', { status: 504, isDone: true })
  await press('More options')
  await press('Delete Post')
  await press('Delete')
  await screen.findByText('Deleted!')
  expect(screen.queryByText('Ducks!')).toBeNull()
})

it('closes for people who may no longer see it', async () => {
  const { post, press } = await showCard('bruno', 'EVERYONE')
  post.visibility = 'ONLY_ME'
  await press('Ducks!')
  await screen.findByText('Sorry, this post is no longer available')
  expect(screen.queryByText('Ducks!')).toBeNull()
})
