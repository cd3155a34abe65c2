import { fireEvent, screen, waitFor, within } from '@testing-library/react'
import { useState } from 'react'
import { graphql } from 'react-relay'
import { afterEach, beforeEach, expect, vi } from 'vitest'
import type { openCommentPane_Query } from '@/__generated__/openCommentPane_Query.graphql'
import { AnalyticsContext } from '@/core/analytics/AnalyticsContext'
import { QueryView } from '@/core/graphql/QueryView'
import { DraftStore } from '@/core/storage/DraftStore'
import { ReportDialogContext } from '@/support/report/ReportDialogContext'
import { ReportedEntityProvider } from '@/support/reported/ReportedEntityProvider'
import { ToastContext } from '@/ui/toasts/ToastContext'
import { BlockedUserContext } from '@/users/blocked/BlockedUserContext'
import { type Comment, createComment } from '../../../backend/meetups/comments/Comment'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { typeText } from '../../../testing/typeText'
import { MeetupCommentPane } from './MeetupCommentPane'
// Loads the lazy code ahead, so that the first test does not wait for it.
import './MeetupComments'

export const trackClientAction = vi.fn(async () => {})
export const showReportDialog = vi.fn()
export const showFeedbackToast = vi.fn()
export const showErrorToast = vi.fn()

function Page({ eventId }: { eventId: string }) {
  const [isOpen, setIsOpen] = useState(true)
  return (
    <QueryView<openCommentPane_Query>
      query={graphql`
        query openCommentPane_Query($eventId: ID!) {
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
export async function openPane(changes: Changes = {}) {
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

export const field = () => document.querySelector('ion-input')!
export const send = (value: string) => {
  typeText(value)
  fireEvent.keyDown(field(), { key: 'Enter' })
}
export const rows = () => [...document.querySelectorAll<HTMLElement>('[data-comment-id]')]
export const row = (text: string) => rows().find(({ textContent }) => textContent!.includes(text))!
export const shows = (...texts: string[]) =>
  waitFor(() => {
    expect(rows()).toHaveLength(texts.length)
    for (const [index, text] of texts.entries()) expect(rows()[index]!.textContent).toContain(text)
  })
export const choose = async (
  user: { click: (element: Element) => Promise<void> },
  text: string,
  action: string,
) => {
  await user.click(within(row(text)).getByRole('button', { name: 'More options' }))
  await user.click(await screen.findByRole('button', { name: action }))
}
