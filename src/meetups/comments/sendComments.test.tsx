import { act, screen, waitFor, within } from '@testing-library/react'
import { delay } from 'es-toolkit'
import { expect, it, vi } from 'vitest'
import { announceNetworkRecovery } from '@/core/http/networkRecoveries'
import { TimeMs } from '@/core/time/TimeMs'
import { goOffline } from '../../../testing/goOffline'
import { typeText } from '../../../testing/typeText'
import { choose, field, openPane, row, send, showErrorToast, shows } from './openCommentPane.testing'

it('a comment that was sent while the list was loading is not lost', async () => {
  const paginatedComments = { edges: [], pageInfo: { endCursor: null, hasNextPage: false } }
  const event = { id: 'sunday-picnic', paginatedComments }
  const { release } = await openPane({ oldList: { me: { id: 'ada', clubRoles: [] }, event } })
  send('Hello')
  await waitFor(() => expect(screen.getByRole('status').textContent).toBe('4'))
  release!()
  await shows('Hello', 'Last', 'Mine', 'First!')
})

it('comments written without a network are sent once it is back, in order and only once', async () => {
  const { backend, meetup, user } = await openPane()
  const goOnline = goOffline()
  send('On my way')
  await screen.findByText('Not sent yet')
  send('With cake')
  await waitFor(() => expect(screen.getAllByText('Not sent yet')).toHaveLength(2))
  backend.control.answer('CreateMeetupCommentMutation', { after: 100 })
  goOnline()
  // The backend, which the app has kept asking, answers again, too.
  act(announceNetworkRecovery)
  await user.click(screen.getAllByRole('button', { name: 'Retry' })[0]!)
  send('And tea')
  await shows('And tea', 'With cake', 'On my way', 'Last', 'Mine', 'First!')
  expect(screen.queryByText('Not sent yet')).toBeNull()
  expect(meetup.comments).toHaveLength(6)
})

it('opening the comments later does not send what was written without a network', async () => {
  const { user, meetup } = await openPane()
  const goOnline = goOffline()
  send('On my way')
  await screen.findByText('Not sent yet')
  await user.click(screen.getByRole('button', { name: 'Back' }))
  goOnline()
  await user.click(await screen.findByRole('button', { name: 'Open' }))
  await screen.findByText('Not sent yet')
  await delay(100)
  expect(meetup.comments).toHaveLength(3)
})

it('a comment does not overtake an earlier one that is still waiting for the backend', async () => {
  const { backend } = await openPane()
  backend.control.answer('CreateMeetupCommentMutation', { status: 503 })
  backend.control.answer('findSentComment_Query', { status: 503 })
  send('On my way')
  await screen.findByText('Not sent yet')
  send('With cake')
  await shows('With cake', 'On my way', 'Last', 'Mine', 'First!')
})

it('an unanswered comment shows as unsent after a few seconds, and no longer holds up the next one', async () => {
  const { backend } = await openPane()
  const release = backend.control.hold('CreateMeetupCommentMutation')
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  send('On my way')
  send('With cake')
  await act(() => vi.advanceTimersByTimeAsync(6 * TimeMs.SECOND))
  vi.useRealTimers()
  await shows('With cake', 'Last', 'Mine', 'First!')
  expect(screen.getAllByText('Not sent yet')).toHaveLength(1)
  release()
  await shows('On my way', 'With cake', 'Last', 'Mine', 'First!')
  expect(screen.queryByText('Not sent yet')).toBeNull()
})

it('a reply that somebody has begun is still a reply when they come back to it', async () => {
  const { user } = await openPane()
  await user.click(within(row('Last')).getByRole('button', { name: 'Reply' }))
  typeText('Me')
  await user.click(screen.getByRole('button', { name: 'Back' }))
  await user.click(await screen.findByRole('button', { name: 'Open' }))
  await screen.findByText('First!')
  send('Me, too')
  await shows('Last', 'Me, too', 'Mine', 'First!')
})

it('text that was not sent before the app closed is back in the field afterwards', async () => {
  const { user, unmount } = await openPane()
  const goOnline = goOffline()
  send('On my way.')
  await screen.findByText('Not sent yet')
  typeText('Wait')
  await choose(user, 'Mine', 'Edit Comment')
  await user.click(screen.getByRole('button', { name: 'Cancel' }))
  expect(field().value).toBe('Wait')
  unmount()
  goOnline()
  await openPane()
  expect(field().value).toBe('On my way. Wait')
})

it('a hasty second tap does not also discard the next comment, which has moved up to that place', async () => {
  const { user } = await openPane()
  goOffline()
  send('On my way')
  send('With cake')
  await waitFor(() => expect(screen.getAllByText('Not sent yet')).toHaveLength(2))
  await delay(600)
  for (let taps = 0; taps < 2; taps++)
    await user.click(screen.getAllByRole('button', { name: 'Discard' })[0]!)
  expect(screen.queryByText('On my way')).toBeNull()
  expect(screen.getByText('With cake')).toBeTruthy()
})

it('a comment whose response was lost counts as sent', async () => {
  const { backend } = await openPane()
  backend.control.answer('CreateMeetupCommentMutation', { isDone: true, status: 504 })
  backend.control.answer('findSentComment_Query', { status: 503 })
  send('On my way')
  await shows('On my way', 'Last', 'Mine', 'First!')
  expect(showErrorToast).not.toHaveBeenCalled()
  expect(screen.queryByText('Not sent yet')).toBeNull()
})

it('unsent comments wait above the next one, even after the pane was closed, and none is sent twice', async () => {
  const { user, backend, meetup } = await openPane()
  const unsent = () =>
    screen.queryAllByRole('listitem').map(({ textContent }) => textContent!.replace('Not sent yetRetry', ''))
  const lost = { isDone: true, status: 504 }
  // While nobody knows which comments have arrived, none is sent again.
  backend.control.answer('findSentComment_Query', { status: 503, times: 10 })
  backend.control.answer('CreateMeetupCommentMutation', { status: 503 })
  backend.control.answer('CreateMeetupCommentMutation', lost)
  send('Mine')
  await waitFor(() => expect(unsent()).toEqual(['Mine']))
  send('Hello')
  typeText('And')
  await waitFor(() => expect(unsent()).toEqual(['Mine', 'Hello']))
  expect(showErrorToast).toHaveBeenCalledTimes(2)
  expect(field().value).toBe('And')

  await user.click(within(row('Last')).getByRole('button', { name: 'Reply' }))
  backend.control.answer('CreateMeetupCommentReplyMutation', lost)
  send('Me too')
  await waitFor(() => expect(unsent()).toEqual(['Mine', 'Hello', 'Me too']))
  await user.click(screen.getByRole('button', { name: 'Back' }))
  await user.click(await screen.findByRole('button', { name: 'Open' }))

  const retry = async (index: number) => user.click(screen.getAllByRole('button', { name: 'Retry' })[index]!)
  await retry(0)
  await waitFor(() => expect(showErrorToast).toHaveBeenCalledTimes(4))
  for (const left of [['Mine', 'Hello'], ['Mine'], []]) {
    await retry(left.length)
    await waitFor(() => expect(unsent()).toEqual(left))
  }
  await shows('Mine', 'Hello', 'Last', 'Mine', 'First!')
  expect(meetup.comments.map(({ body }) => body)).toEqual(['First!', 'Mine', 'Last', 'Hello', 'Mine'])
  expect(meetup.comments[2]!.replies.map(({ body }) => body)).toEqual(['Me too'])
})
