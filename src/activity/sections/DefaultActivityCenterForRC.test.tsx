import { screen, waitFor, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { graphql } from 'react-relay'
import { MemoryRouter } from 'react-router'
import { expect, it, vi } from 'vitest'
import type { DefaultActivityCenterForRCTest_Query } from '@/__generated__/DefaultActivityCenterForRCTest_Query.graphql'
import { AnalyticsContext } from '@/core/analytics/AnalyticsContext'
import { QueryView } from '@/core/graphql/QueryView'
import '@/posts/card/PostPreviewCard'
import '@/support/report/ReportDialogPane'
import { ReportDialogProvider } from '@/support/report/ReportDialogProvider'
import { ReportedEntityProvider } from '@/support/reported/ReportedEntityProvider'
import { ToastProvider } from '@/ui/toasts/ToastProvider'
import { BlockedUserContext } from '@/users/blocked/BlockedUserContext'
import { corruptField } from '../../../testing/corruptField'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { findButton, tap } from '../../../testing/tap'
import { ActivityCenterPageLayout } from '../center/ActivityCenterPageLayout'
import { DefaultActivityCenterForRC } from './DefaultActivityCenterForRC'

const AUTHORS = { swans: 'farid', sunset: 'greta', bridge: 'nobody', lamps: 'ivo', ducks: 'ada' }
const blocked = { isUserBlocked: (id: string) => id === 'greta', hasUserBlockedMe: () => false }

/** What one test has reported stays hidden in the next, so each has posts of its own. */
let runs = 0

/**
 * Ada has blocked Greta, and her own post is under review. One author’s account is gone. The post that `broken` names
 * has no text, although it should.
 */
async function open(broken?: string) {
  const backend = startBackend()
  const run = ++runs
  const ids = Object.entries(AUTHORS).map(([body, authorId]) => {
    const id = `${body}-${run}`
    const post = { id: `${id}-post`, createdAt: new Date().toISOString(), photoIds: [], body, authorId }
    backend.data.mapObjects.known.set(id, {
      id,
      mapObjectType: 'POST',
      isHidden: authorId === 'ada',
      post,
    } as never)
    return id
  })
  if (broken) corruptField(`${broken}-${run}-post`, 'body', {})
  const trackClientAction = vi.fn(async () => {})
  renderWithBackend(
    <MemoryRouter>
      <ToastProvider>
        <AnalyticsContext value={{ trackClientAction } as never}>
          <BlockedUserContext value={blocked}>
            <ReportedEntityProvider>
              <ReportDialogProvider>
                <ActivityCenterPageLayout>
                  <QueryView<DefaultActivityCenterForRCTest_Query>
                    query={graphql`
                      query DefaultActivityCenterForRCTest_Query($ids: [ID!]!) {
                        me {
                          ...DefaultActivityCenterForRC_me
                        }
                        mapObjectsById(ids: $ids) {
                          ...DefaultActivityCenterForRC_mapObjects
                        }
                        realityChannelById(id: "morletta") {
                          ...DefaultActivityCenterForRC_realityChannel
                        }
                      }
                    `}
                    variables={{ ids }}
                  >
                    {({ me, mapObjectsById, realityChannelById }) => (
                      <DefaultActivityCenterForRC
                        me={me!}
                        mapObjects={mapObjectsById}
                        officialClub={null}
                        realityChannel={realityChannelById!}
                        numOfHappeningSoon={2}
                      />
                    )}
                  </QueryView>
                </ActivityCenterPageLayout>
              </ReportDialogProvider>
            </ReportedEntityProvider>
          </BlockedUserContext>
        </AnalyticsContext>
      </ToastProvider>
    </MemoryRouter>,
    backend,
  )
  await screen.findByText('swans')
  return { backend, trackClientAction }
}

const readPosts = () =>
  screen.queryAllByRole('article').map((card) => within(card).getByText(/^[a-z]{5,}$/).textContent)

it('leaves out a post that can’t be drawn', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  await open('bridge')
  expect(readPosts()).toEqual(['swans', 'lamps'])
})

it('hides a reported post at once, even if its author is gone, and counts the rest once', async () => {
  const { trackClientAction } = await open()
  expect(readPosts()).toEqual(['swans', 'bridge', 'lamps'])

  await tap('bridge')
  await tap('More options')
  await tap('Report Post')
  await tap(/^Violence/)
  await tap('Submit report')
  await waitFor(() => expect(readPosts()).toEqual(['swans', 'lamps', 'ducks']))
  expect(trackClientAction.mock.calls).toEqual([
    [
      'ActivityCenterView',
      {
        realityChannelGame: 'Morletta',
        numOfNearbyPosts: 4,
        numOfHappeningSoon: 2,
        numOfNearbyGroups: 0,
        totalNumOfActivities: 6,
      },
    ],
  ])
})

it('deletes a post from the whole list and from the first three, but keeps it when that is refused', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const { backend } = await open()
  await tap('View all')
  await screen.findByText('Only you can see this')
  await tap('ducks')
  await tap('More options')
  await tap('Delete Post')
  backend.control.answer('DeletePostMutation', {
    body: { data: { deletePost: null }, errors: [{ message: 'Not today', extensions: { display: true } }] },
  })
  await tap('Delete')
  await screen.findByText('Not today')
  expect(readPosts()).toContain('ducks')

  await tap('Delete')
  await screen.findByText('Deleted!')
  expect(readPosts()).toEqual(['swans', 'bridge', 'lamps', 'swans', 'bridge', 'lamps'])
  // Opening the post loads its likes again. Closing it within ten seconds does not.
  expect(backend.control.getReceived('PostPreviewCardRefreshReactionsQuery')).toHaveLength(1)
})

it('removes a deleted post even if it was closed before the response came', async () => {
  const { backend } = await open()
  await tap('View all')
  await tap('ducks')
  await tap('More options')
  await tap('Delete Post')
  const release = backend.control.hold('DeletePostMutation')
  await tap('Delete')
  await tap('Cancel')
  // The options are still open beneath the question.
  await findButton('Delete Post')
  await userEvent.keyboard('{Escape}')
  await tap('Close')
  release()
  await screen.findByText('Deleted!')
  expect(readPosts()).not.toContain('ducks')
})
