import { act, fireEvent, screen, waitFor, within } from '@testing-library/react'
import { delay } from 'es-toolkit'
import { useState } from 'react'
import { graphql } from 'react-relay'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import type { MeetupCommentPaneTest_Query } from '@/__generated__/MeetupCommentPaneTest_Query.graphql'
import { AnalyticsContext } from '@/core/analytics/AnalyticsContext'
import { QueryView } from '@/core/graphql/QueryView'
import { announceNetworkRecovery } from '@/core/http/networkRecoveries'
import { DraftStore } from '@/core/storage/DraftStore'
import { TimeMs } from '@/core/time/TimeMs'
import { ReportDialogContext } from '@/support/report/ReportDialogContext'
import { ReportedEntityProvider } from '@/support/reported/ReportedEntityProvider'
import { ToastContext } from '@/ui/toasts/ToastContext'
import { BlockedUserContext } from '@/users/blocked/BlockedUserContext'
import { type Comment, createComment } from '../../../backend/meetups/comments/Comment'
import { goOffline } from '../../../testing/goOffline'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { typeText } from '../../../testing/typeText'
import { MeetupCommentPane } from './MeetupCommentPane'
// Loads the lazy code ahead, so that the first test does not wait for it.
import './MeetupComments'

const trackClientAction = vi.fn(async () => {})
const showReportDialog = vi.fn()
const showFeedbackToast = vi.fn()
const showErrorToast = vi.fn()

function Page({ eventId }: { eventId: string }) {
  const [isOpen, setIsOpen] = useState(true)
  return (
    <QueryView<MeetupCommentPaneTest_Query>
      query={graphql`
        query MeetupCommentPaneTest_Query($eventId: ID!) {
          me {
            ...MeetupCommentPane_me
          }
          event(id: $eventId) {
            commentCount
            ...MeetupCommentPane_event
          }
        }
      `}
      variables={{ eventId }}
    >
      {({ me, event }) => (
        <>
          <output>{event!.commentCount}</output>
          <button type="button" onClick={() => setIsOpen(true)}>
            Open
          </button>
          <MeetupCommentPane
            me={me!}
            event={event!}
            entryData={{ entryPoint: 'test' }}
            showCommentView={isOpen}
            closeCommentView={() => setIsOpen(false)}
          />
        </>
      )}
    </QueryView>
  )
}

beforeEach(() => {
  DraftStore.clear()
  vi.clearAllMocks()
  vi.spyOn(console, 'error').mockImplementation(() => {})
})
afterEach(() => vi.useRealTimers())

interface Changes {
  rsvp?: 'DECLINED'
  commentsPermissions?: string
  hostId?: string
  blockedId?: string
  arrange?: (comments: Comment[]) => void
  /** The response to the first request for the list. It is held back until the test calls `release`. */
  oldList?: object
}

/** Opens the comments on Ada's meetup. There are three, the latest first. */
async function openPane(changes: Changes = {}) {
  const backend = startBackend()
  const meetup = backend.data.meetups.known.get('sunday-picnic')!
  const about = { entityId: meetup.id, entityType: 'event' } as const
  meetup.comments = [
    createComment(about, 'bruno', 'First!'),
    createComment(about, 'ada', 'Mine'),
    createComment(about, 'farid', 'Last'),
  ]
  changes.arrange?.(meetup.comments)
  meetup.creatorId = changes.hostId ?? 'ada'
  meetup.commentsPermissions = changes.commentsPermissions ?? 'ALL_INVITED'
  meetup.answers.set('ada', changes.rsvp ?? 'ACCEPTED')
  const { oldList } = changes
  const release = oldList && backend.control.hold('CommentConnectionLoaderQuery', { body: { data: oldList } })
  const page = renderWithBackend(
    <AnalyticsContext value={{ trackClientAction } as never}>
      <ToastContext value={{ showFeedbackToast, showErrorToast } as never}>
        <ReportDialogContext value={{ showReportDialog }}>
          <ReportedEntityProvider>
            <BlockedUserContext
              value={{ isUserBlocked: (id) => id === changes.blockedId, hasUserBlockedMe: () => false }}
            >
              <Page eventId={meetup.id} />
            </BlockedUserContext>
          </ReportedEntityProvider>
        </ReportDialogContext>
      </ToastContext>
    </AnalyticsContext>,
    backend,
  )
  await (oldList ? screen.findByRole('button', { name: 'Send' }) : screen.findByText('First!'))
  return { ...page, meetup, release }
}

const field = () => document.querySelector('ion-input')!
const send = (value: string) => {
  typeText(value)
  fireEvent.keyDown(field(), { key: 'Enter' })
}
const rows = () => [...document.querySelectorAll<HTMLElement>('[data-comment-id]')]
const row = (text: string) => rows().find(({ textContent }) => textContent!.includes(text))!
const shows = (...texts: string[]) =>
  waitFor(() => {
    expect(rows()).toHaveLength(texts.length)
    for (const [index, text] of texts.entries()) expect(rows()[index]!.textContent).toContain(text)
  })
const choose = async (user: { click: (element: Element) => Promise<void> }, text: string, action: string) => {
  await user.click(within(row(text)).getByRole('button', { name: 'More options' }))
  await user.click(await screen.findByRole('button', { name: action }))
}

it('a new comment appears first at once, and a reply last below its comment, without anything being fetched again', async () => {
  const { user, backend } = await openPane()
  const countQueries = () => backend.control.getReceived('CommentConnectionLoaderQuery').length
  const queries = countQueries()
  send('   ')
  typeText('Hel')
  // An input method is still composing the word.
  fireEvent.keyDown(field(), { key: 'Enter', keyCode: 229 })
  send(' Hello ')
  await shows('Hello', 'Last', 'Mine', 'First!')
  expect(screen.getByRole('status').textContent).toBe('4')

  await user.click(within(row('Last')).getByRole('button', { name: 'Reply' }))
  send('One')
  await shows('Hello', 'Last', 'One', 'Mine', 'First!')
  send('Two')
  await shows('Hello', 'Last', 'One', 'Two', 'Mine', 'First!')
  expect(countQueries()).toBe(queries)
  expect(
    backend.control.getReceived('CreateMeetupCommentMutation').map(({ variables }) => variables),
  ).toEqual([{ input: { eventId: 'sunday-picnic', body: ' Hello ' } }])
  expect(trackClientAction).toHaveBeenCalledWith('CommentInMeetup', {
    eventId: 'sunday-picnic',
    entryPoint: 'test',
  })
})

it('draws only the first of many comments until somebody scrolls', async () => {
  const about = { entityId: 'sunday-picnic', entityType: 'event' } as const
  const earlier = Array.from({ length: 40 }, (_, index) => createComment(about, 'bruno', `Earlier ${index}`))
  await openPane({ arrange: (comments) => void comments.unshift(...earlier) })
  expect(rows()).toHaveLength(15)
})

it('does not keep requesting the next comments while the backend fails', async () => {
  const about = { entityId: 'sunday-picnic', entityType: 'event' } as const
  const earlier = Array.from({ length: 60 }, () => createComment(about, 'bruno', 'Earlier'))
  const { backend } = await openPane({ arrange: (comments) => void comments.unshift(...earlier) })
  const countQueries = () => backend.control.getReceived('CommentConnectionLoaderQuery').length
  backend.control.answer('CommentConnectionLoaderQuery', { status: 503, after: 30, times: 99 })
  vi.spyOn(HTMLElement.prototype, 'clientHeight', 'get').mockReturnValue(600)
  fireEvent.scroll(document.querySelector('[data-gap]')!.parentElement!.parentElement!)
  await delay(1000)
  expect(countQueries()).toBeLessThan(4)
})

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

it('an unanswered comment holds up the next one for only a few seconds', async () => {
  const { backend } = await openPane()
  const release = backend.control.hold('CreateMeetupCommentMutation')
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  send('On my way')
  send('With cake')
  await act(() => vi.advanceTimersByTimeAsync(6 * TimeMs.SECOND))
  vi.useRealTimers()
  await shows('With cake', 'Last', 'Mine', 'First!')
  release()
  await shows('On my way', 'With cake', 'Last', 'Mine', 'First!')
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

it('a comment that seems unsent and is discarded does not stay there for others', async () => {
  const { user, backend, meetup } = await openPane()
  backend.control.answer('CreateMeetupCommentMutation', { isDone: true, status: 504 })
  backend.control.answer('findSentComment_Query', { status: 503, times: 3 })
  send('I quit my job')
  await screen.findByText('Not sent yet', {}, { timeout: 3000 })
  await delay(600)
  await user.click(screen.getByRole('button', { name: 'Discard' }))
  expect(screen.queryByText('Not sent yet')).toBeNull()
  await waitFor(() => expect(backend.control.getReceived('findSentComment_Query')).toHaveLength(3))
  act(() => void window.dispatchEvent(new Event('online')))
  await waitFor(() => expect(meetup.comments.map(({ body }) => body)).toEqual(['First!', 'Mine', 'Last', '']))
})

it.each([
  ['was written long before', TimeMs.HOUR],
  ['is then written on another device', 0],
])('a discarded comment does not take along the same one that %s', async (_, ago) => {
  const { user, backend, meetup } = await openPane()
  const goOnline = goOffline()
  send('On my way')
  await screen.findByText('Not sent yet')
  await delay(600)
  await user.click(screen.getByRole('button', { name: 'Discard' }))
  const about = { entityId: meetup.id, entityType: 'event' } as const
  meetup.comments.push(createComment(about, 'ada', 'On my way', Date.now() - ago))
  goOnline()
  await shows('On my way', 'Last', 'Mine', 'First!')
  await delay(100)
  expect(backend.control.getReceived('DeleteCommentMutation')).toEqual([])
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

it('an edit that fails can be tried again', async () => {
  const { user, backend, meetup } = await openPane()
  await choose(user, 'Mine', 'Edit Comment')
  expect(field().value).toBe('Mine')
  backend.control.answer('UpdateCommentMutation', { status: 500 })
  send('Mine too')
  await waitFor(() => expect(showErrorToast).toHaveBeenCalled())
  expect(field().value).toBe('Mine too')
  await user.click(screen.getByRole('button', { name: 'Save' }))
  await shows('Last', 'Mine too', 'First!')
  expect(meetup.comments).toHaveLength(3)
  await waitFor(() => expect(field().value).toBe(''))
})

it('somebody who is editing a comment is not told that it is a reply until they have finished', async () => {
  const { user } = await openPane()
  await choose(user, 'Mine', 'Edit Comment')
  await user.click(within(row('First!')).getByRole('button', { name: 'Reply' }))
  expect(field().value).toBe('Mine')
  expect(screen.queryByText(/^Replying to/)).toBeNull()
  await user.click(screen.getByRole('button', { name: 'Cancel' }))
  expect(screen.getByText(/^Replying to/)).toBeTruthy()
})

it('a deleted comment keeps its place, and one that could not be deleted keeps its text', async () => {
  const { user, backend } = await openPane()
  const confirm = async () => {
    await choose(user, 'Mine', 'Delete Comment')
    const dialog = await screen.findByRole('dialog', { name: 'Delete Comment' })
    await user.click(within(dialog).getByRole('button', { name: 'Delete' }))
    await waitFor(() => expect(dialog.isConnected).toBe(false))
  }
  backend.control.answer('DeleteCommentMutation', { status: 503 })
  await confirm()
  expect(showErrorToast).toHaveBeenCalledOnce()
  await confirm()
  await shows('Last', '[removed]', 'First!')
})

it('a comment that is deleted late closes nothing that was opened in the meantime', async () => {
  const { user, backend } = await openPane()
  const release = backend.control.hold('DeleteCommentMutation')
  await choose(user, 'Mine', 'Delete Comment')
  const dialog = await screen.findByRole('dialog', { name: 'Delete Comment' })
  await user.click(within(dialog).getByRole('button', { name: 'Delete' }))
  await user.click(within(dialog).getByRole('button', { name: 'Cancel' }))
  await user.click(within(row('Last')).getByRole('button', { name: 'More options' }))
  release()
  await waitFor(() => expect(row('[removed]')).toBeTruthy())
  expect(await screen.findByRole('button', { name: 'Report Comment' })).toBeTruthy()
  expect(screen.getByRole('dialog', { name: 'Comment' }).hasAttribute('inert')).toBe(false)
})

it('shows moderation’s decision in place of a comment, and keeps the replies to a comment that is gone', async () => {
  const { user } = await openPane({
    arrange([, mine, last]) {
      const about = { entityId: mine!.id, entityType: 'comment' } as const
      mine!.replies = [
        { ...createComment(about, 'bruno', 'Doubtful'), moderationStatus: 1 },
        { ...createComment(about, 'bruno', 'Dreadful'), moderationStatus: 2 },
      ]
      for (const comment of [mine!, last!]) comment.authorId = null
    },
  })
  expect(within(row('[removed]')).queryByRole('button')).toBeNull()
  await user.click(screen.getByRole('button', { name: '2 replies' }))
  await shows('[removed]', '[removed]', 'under review', 'Comment removed.', 'First!')
  await user.click(screen.getByRole('button', { name: 'Reveal Comment' }))
  await shows('[removed]', '[removed]', 'Doubtful', 'Comment removed.', 'First!')
})

it('a reported comment is hidden until somebody wants to see it, but stays if the report was not accepted', async () => {
  const { user, backend } = await openPane()
  await choose(user, 'First!', 'Report Comment')
  await waitFor(() => expect(showReportDialog).toHaveBeenCalled())
  const [{ report, userId }] = showReportDialog.mock.calls[0]!
  expect(userId).toBe('bruno')

  backend.control.answer('ReportCommentMutation', { status: 500 })
  expect(await act(() => report(301, ''))).toBe(false)
  expect(screen.getByText('First!')).toBeTruthy()
  expect(await act(() => report(301, 'Rude'))).toBe(true)
  expect(backend.control.getReceived('ReportCommentMutation').at(-1)!.variables).toMatchObject({
    input: { reasons: [301], customReportReason: 'Rude' },
  })
  expect(screen.queryByText('First!')).toBeNull()
  await user.click(screen.getByRole('button', { name: 'Reveal Comment' }))
  expect(screen.getByText('First!')).toBeTruthy()

  // Once it is gone, nothing is left to review.
  await choose(user, 'First!', 'Delete Comment')
  await user.click(await screen.findByRole('button', { name: 'Delete' }))
  await shows('Last', 'Mine', '[removed]')
  expect(within(row('[removed]')).queryByRole('button')).toBeNull()
})

it('a comment by somebody whom the person has blocked is hidden until they want to see it', async () => {
  const { user } = await openPane({ blockedId: 'farid' })
  await shows('This message is hidden', 'Mine', 'First!')
  expect(screen.queryByText('Last')).toBeNull()
  await user.click(screen.getByRole('button', { name: 'Reveal Comment' }))
  await shows('Last', 'Mine', 'First!')
})

it('nothing else opens once the pane is closed', async () => {
  const { user } = await openPane()
  await choose(user, 'First!', 'Report Comment')
  await user.click(screen.getByRole('button', { name: 'Back' }))
  await new Promise((resolve) => setTimeout(resolve, 1000))
  expect(showReportDialog).not.toHaveBeenCalled()
})

it('notifications are turned on and off, for the replies to a comment and for all comments', async () => {
  const { user, backend, meetup } = await openPane()
  const { replyChoices } = meetup.comments[0]!
  backend.control.answer('OverrideNotifyCommentThreadMutation', { status: 503 })
  await choose(user, 'First!', 'Get Notified about New Replies')
  await waitFor(() => expect(showErrorToast).toHaveBeenCalledOnce())
  await choose(user, 'First!', 'Get Notified about New Replies')
  await waitFor(() => expect(replyChoices.get('ada')).toBe(true))
  await choose(user, 'First!', 'Turn off Notifications for Replies')
  await waitFor(() => expect(replyChoices.get('ada')).toBe(false))

  backend.control.answer('OverrideNotifyMeetupCommentsMutation', { status: 503 })
  for (const failures of [2, 2]) {
    await user.click(screen.getByRole('button', { name: 'Notifications' }))
    await user.click(await screen.findByRole('button', { name: 'Turn off Notifications for Comments' }))
    await waitFor(() => expect(showErrorToast).toHaveBeenCalledTimes(failures))
  }
  await waitFor(() => expect(meetup.commentChoices.get('ada')).toBe(false))
})

it.each([
  ['a host who is not coming', { rsvp: 'DECLINED' as const }, 'Join meetup to add comments!', 'chatFilled'],
  [
    'a guest where only the host may write',
    { hostId: 'bruno', commentsPermissions: 'ORGANIZERS_ONLY' },
    'Only organizers can comment',
    'badge',
  ],
  [
    'somebody who had the pane open when comments were forbidden',
    { commentsPermissions: 'NO_ONE' },
    'Comments disabled',
    'chatFilled',
  ],
  ['a host where only they may write', { commentsPermissions: 'ORGANIZERS_ONLY' }, 'Add comment', null],
])('%s is told whether they may write', async (_, changes, hint, icon) => {
  const { user, backend } = await openPane(changes)
  expect(field().placeholder).toBe(hint)
  expect(field().readonly).toBe(icon !== null)
  await user.click(field())
  if (icon) expect(showFeedbackToast).toHaveBeenCalledWith(expect.any(String), icon)
  else expect(showFeedbackToast).not.toHaveBeenCalled()
  send('Hello')
  await waitFor(() =>
    expect(backend.control.getReceived('CreateMeetupCommentMutation')).toHaveLength(icon ? 0 : 1),
  )
})
