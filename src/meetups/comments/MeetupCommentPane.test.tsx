import { act, fireEvent, screen, waitFor, within } from '@testing-library/react'
import { delay } from 'es-toolkit'
import { expect, it, vi } from 'vitest'
import { createComment } from '../../../backend/meetups/comments/Comment'
import { typeText } from '../../../testing/typeText'
import {
  choose,
  field,
  openPane,
  row,
  rows,
  send,
  showErrorToast,
  showFeedbackToast,
  showReportDialog,
  shows,
  trackClientAction,
} from './openCommentPane.testing'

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
