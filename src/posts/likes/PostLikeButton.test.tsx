import { screen, waitFor } from '@testing-library/react'
import { graphql } from 'react-relay'
import { expect, it, vi } from 'vitest'
import type { PostLikeButtonTest_Query } from '@/__generated__/PostLikeButtonTest_Query.graphql'
import { AnalyticsContext } from '@/core/analytics/AnalyticsContext'
import { QueryView } from '@/core/graphql/QueryView'
import { putPostOnMap } from '../../../backend/posts/putPostOnMap'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { PostLikeButton } from './PostLikeButton'

/** A post that nobody has liked yet. */
async function openPost() {
  const backend = startBackend()
  const content = { photoIds: [], body: '', authorId: 'bruno' }
  const { post } = putPostOnMap(backend.data, 'ducks', { lat: 1, lng: 2 }, content)
  const trackClientAction = vi.fn()
  const { user } = renderWithBackend(
    <AnalyticsContext value={{ trackClientAction } as never}>
      <QueryView<PostLikeButtonTest_Query>
        query={graphql`
          query PostLikeButtonTest_Query {
            postById(postId: "ducks-post") {
              ...PostLikeButton_post
            }
          }
        `}
        variables={{}}
      >
        {({ postById }) => <PostLikeButton post={postById!} />}
      </QueryView>
    </AnalyticsContext>,
    backend,
  )
  return { backend, user, post, trackClientAction, button: await screen.findByRole('button') }
}

it('shows a like at once, and then the server’s count', async () => {
  const { backend, user, post, trackClientAction, button } = await openPost()
  post.likerIds = ['greta']
  const release = backend.control.hold('AddReactionMutation')
  await user.click(button)
  expect(button.textContent).toBe('1')
  expect(trackClientAction.mock.calls).toEqual([
    [
      'LikePost',
      { postId: 'ducks-post', postCreatorUserId: 'bruno', currentLikes: 0, privacySetting: 'EVERYONE' },
    ],
  ])
  // A second tap before the answer takes it back, and waits for its turn.
  await user.click(button)
  expect(button.textContent).toBe('0')
  await user.click(button)
  expect(backend.control.getReceived('RemoveReactionMutation')).toEqual([])
  release()
  await waitFor(() => expect(backend.control.getReceived('AddReactionMutation')).toHaveLength(2))
  // Somebody else has liked it in the meantime.
  await waitFor(() => expect(button.textContent).toBe('2'))
  expect(post.likerIds).toEqual(['greta', 'ada'])
})

it('takes a like back that fails, unless only the response was lost', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const { backend, user, button } = await openPost()
  const likeAndLoseResponse = async (isDone: boolean) => {
    const release = backend.control.hold('PostPreviewCardRefreshReactionsQuery')
    backend.control.answer('AddReactionMutation', { status: 504, isDone })
    await user.click(button)
    await waitFor(() => expect(button.textContent).toBe('0'))
    release()
  }
  await likeAndLoseResponse(false)
  expect(button.getAttribute('aria-pressed')).toBe('false')
  await likeAndLoseResponse(true)
  await waitFor(() => expect(button.textContent).toBe('1'))
  expect(button.getAttribute('aria-pressed')).toBe('true')

  // The request that checks whether it counts can fail, too.
  const question = 'PostPreviewCardRefreshReactionsQuery'
  const { length } = backend.control.getReceived(question)
  backend.control.answer(question, { status: 503 })
  backend.control.answer('RemoveReactionMutation', { status: 504, isDone: true })
  await user.click(button)
  await waitFor(() => expect(backend.control.getReceived(question)).toHaveLength(length + 2))
  await waitFor(() => expect(button.textContent).toBe('0'))
})
