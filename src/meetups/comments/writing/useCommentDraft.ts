import { useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { logError } from '@/core/reporting/logError'
import type { ChosenCommentData } from '../actions/ChosenComment'
import { CreateMeetupCommentMutation } from './CreateMeetupCommentMutation'
import { CreateMeetupCommentReplyMutation } from './CreateMeetupCommentReplyMutation'
import { UpdateCommentMutation } from './UpdateCommentMutation'

interface Draft {
  text: string
  /** The existing comment that is being edited. Null for a new comment. */
  edited: ChosenCommentData | null
}

const EMPTY: Draft = { text: '', edited: null }

interface Options {
  eventId: string
  entryPoint?: string
  /** The comment to which the next one replies. */
  parentId?: string
  onSent: (commentId: string) => void
}

/** The text in the comment field, and the requests that send it. */
export function useCommentDraft({ eventId, entryPoint, parentId, onSent }: Options) {
  const environment = useRelayEnvironment()
  const { trackClientAction } = useAnalytics()
  const [draft, setDraft] = useState(EMPTY)
  const { text, edited } = draft

  const create = async () => {
    const payload = parentId
      ? await CreateMeetupCommentReplyMutation.commit(environment, { commentId: parentId, body: text })
      : await CreateMeetupCommentMutation.commit(environment, { eventId, body: text })
    return payload!.comment.id
  }

  const createComment = async () => {
    setDraft(EMPTY)
    let id: string
    try {
      id = await create()
    } catch (error) {
      // Restores the text, unless the person has started another comment meanwhile.
      setDraft((draft) => (draft.text || draft.edited ? draft : { text, edited: null }))
      const action = parentId ? 'CreateMeetupCommentReplyMutation' : 'CreateMeetupCommentMutation'
      logError(action, 'createComment', 'MeetupCommentPane', error)
      return
    }
    void trackClientAction('CommentInMeetup', { eventId, entryPoint })
    onSent(id)
  }

  const submitEditComment = async ({ id, entityId, entityType }: ChosenCommentData) => {
    try {
      await UpdateCommentMutation.commit(environment, { entityId, entityType, commentId: id, body: text })
    } catch (error) {
      logError('UpdateCommentMutation', 'submitEditComment', 'MeetupCommentPane', error)
      return
    }
    // Keeps what the person has typed while the request was running, as that is not saved yet.
    setDraft((latest) => (latest === draft ? EMPTY : latest))
  }

  return {
    text,
    isEditing: edited !== null,
    setText: (text: string) => setDraft((draft) => ({ ...draft, text })),
    openEditComment: (comment: ChosenCommentData) => setDraft({ text: comment.body, edited: comment }),
    cancelEditComment: () => setDraft(EMPTY),
    submit() {
      if (!text.trim()) return
      void (edited ? submitEditComment(edited) : createComment())
    },
  }
}
