import { useState, useSyncExternalStore } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { hasEnded } from '@/core/graphql/createGraphQLEnvironment'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { useToast } from '@/ui/toasts/ToastContext'
import type { ChosenCommentData } from '../actions/ChosenComment'
import { CommentOutbox, type OutgoingComment } from './CommentOutbox'
import { UpdateCommentMutation } from './UpdateCommentMutation'

interface Draft {
  text: string
  /** The existing comment that is being edited. Null for a new comment. */
  edited: ChosenCommentData | null
}

interface Options {
  /** The signed-in person. */
  userId: string
  eventId: string
  /** The meetup's group. */
  clubId?: string
  entryPoint?: string
  /** The comment that the next one replies to. */
  parentId?: string
  onSent: (commentId: string, parentId: string | undefined) => void
}

/** The text in the comment field, the comments that could not be sent, and the requests that send them. */
export function useCommentDraft({ userId, eventId, clubId, entryPoint, parentId, onSent }: Options) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { trackClientAction } = useAnalytics()
  const { showErrorToast } = useToast()
  const outbox = CommentOutbox.of(environment, eventId, userId)
  const unsent = useSyncExternalStore(outbox.subscribe, outbox.getUndelivered)
  /** The new comment, as it was before another one was edited. */
  const getNew = (): Draft => ({ text: outbox.getText(), edited: null })
  const [draft, setDraft] = useState(getNew)
  const { text, edited } = draft

  const send = async (comment: OutgoingComment, isAsked = true) => {
    // The network may come back more than once in quick succession.
    if (comment.isSending) return
    let id: string
    try {
      id = await outbox.send(comment, clubId)
    } catch (error) {
      if (hasEnded(environment)) return
      // The app's own retries fail silently, for as long as it takes.
      if (isAsked) showErrorToast(t('COMMENT_NOT_SENT_MESSAGE'), true)
      const action = comment.parentId ? 'CreateMeetupCommentReplyMutation' : 'CreateMeetupCommentMutation'
      logError(action, 'createComment', 'MeetupCommentPane', error)
      return
    }
    void trackClientAction('CommentInMeetup', { eventId, entryPoint })
    onSent(id, comment.parentId)
  }

  const createComment = () => {
    outbox.write('')
    setDraft(getNew())
    // The app may not have noticed yet that the network is back. Comments that wait for it were written earlier, so
    // they go first.
    for (const waiting of unsent) if (waiting.failedAfter < Infinity) void send(waiting, false)
    void send(outbox.add(text, parentId))
  }

  const submitEditComment = async ({ id, entityId, entityType }: ChosenCommentData) => {
    try {
      await UpdateCommentMutation.commit(environment, { entityId, entityType, commentId: id, body: text })
    } catch (error) {
      showErrorToast(t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'), true)
      logError('UpdateCommentMutation', 'submitEditComment', 'MeetupCommentPane', error)
      return
    }
    // Keeps what the person has typed while the request was running, as that is not saved yet.
    setDraft((latest) => (latest === draft ? getNew() : latest))
  }

  return {
    text,
    isEditing: edited !== null,
    unsent,
    resend: send,
    discard: (comment: OutgoingComment) => outbox.remove(comment),
    setText(text: string) {
      if (!edited) outbox.write(text)
      setDraft((draft) => ({ ...draft, text }))
    },
    openEditComment: (comment: ChosenCommentData) => setDraft({ text: comment.body, edited: comment }),
    cancelEditComment: () => setDraft(getNew()),
    submit() {
      if (!text.trim()) return
      if (edited) void submitEditComment(edited)
      else createComment()
    },
  }
}
