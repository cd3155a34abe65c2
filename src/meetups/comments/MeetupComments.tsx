import { useCallback, useEffect, useMemo, useRef, useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import type { MeetupCommentPane_event$data } from '@/__generated__/MeetupCommentPane_event.graphql'
import type { MeetupCommentPane_me$data } from '@/__generated__/MeetupCommentPane_me.graphql'
import { ClubPermission, hasClubPermission } from '@/clubs/roles/ClubPermission'
import { isEmbeddedInMrl } from '@/core/host/hostBridge'
import { useGetQuillmarDialog } from '@/ui/get-quillmar/GetQuillmarDialogContext'
import { useKeyboardPadding } from '@/ui/viewport/useKeyboardPadding'
import type { EntryData } from '../actions/EventRendererContext'
import { isAttending } from '../model/RsvpStatus'
import type { ChosenComment } from './actions/ChosenComment'
import { type ActionStep, CommentActions } from './actions/CommentActions'
import type { CommentViewer } from './actions/commentRights'
import { CommentList } from './CommentList'
import styles from './MeetupComments.module.css'
import type { ReplyTarget } from './thread/MeetupCommentThread'
import { useScrollToComment } from './useScrollToComment'
import { CommentInputBar } from './writing/CommentInputBar'
import { CommentOutbox } from './writing/CommentOutbox'
import { getWritingHint } from './writing/getWritingHint'
import { useCommentDraft } from './writing/useCommentDraft'

interface Props {
  event: MeetupCommentPane_event$data
  me: MeetupCommentPane_me$data
  entryData?: EntryData
  startsWriting?: boolean
}

/** The list of comments on a meetup, the field to write one, and the dialogs for what people can do with them. */
export default function MeetupComments({ event, me, entryData, startsWriting = false }: Props) {
  const { id: eventId, club } = event
  const root = useRef<HTMLDivElement>(null)
  const list = useRef<HTMLDivElement>(null)
  const field = useRef<HTMLIonInputElement>(null)
  useKeyboardPadding(root)
  const { showGetQuillmarDialog } = useGetQuillmarDialog()
  const outbox = CommentOutbox.of(useRelayEnvironment(), eventId, me.id)
  // Otherwise, a reply that somebody has begun would become a comment of its own when they come back.
  const [replyTarget, setReplyTarget] = useState(() => (outbox.getText() ? outbox.replyTarget : null))
  useEffect(() => {
    outbox.replyTarget = replyTarget
  }, [outbox, replyTarget])
  const [chosen, setChosen] = useState<{ comment: ChosenComment; step: ActionStep } | null>(null)
  const scrollToComment = useScrollToComment(list)
  const draft = useCommentDraft({
    userId: me.id,
    eventId,
    clubId: club?.id,
    entryPoint: entryData?.entryPoint,
    parentId: replyTarget?.id,
    onSent: (commentId, parentId) =>
      scrollToComment(commentId, parentId !== undefined && parentId === replyTarget?.id),
  })

  const viewer = useMemo<CommentViewer>(
    () => ({
      id: me.id,
      isAttending: isAttending(event.rsvpStatus),
      canModerate: [ClubPermission.MANAGE_EVENTS, ClubPermission.MODERATE_CHAT].some((permission) =>
        hasClubPermission(club?.myPermissions, permission),
      ),
      isInGame: isEmbeddedInMrl,
    }),
    [me.id, event.rsvpStatus, club?.myPermissions],
  )
  const openReplies = useCallback(
    (comment: ReplyTarget) => {
      if (isEmbeddedInMrl) return showGetQuillmarDialog()
      void field.current?.setFocus()
      setReplyTarget(comment)
      scrollToComment(comment.id)
    },
    [showGetQuillmarDialog, scrollToComment],
  )
  const closeReplies = useCallback(() => setReplyTarget(null), [])
  const choose = useCallback((comment: ChosenComment) => setChosen({ comment, step: 'choosing' }), [])

  // In an effect, because the drawer keeps the focus until it is closed.
  useEffect(() => {
    if (draft.isEditing) void field.current?.setFocus()
  }, [draft.isEditing])

  return (
    <div ref={root} className={styles.comments}>
      <div ref={list} className={styles.list}>
        <CommentList
          eventId={eventId}
          clubId={club?.id}
          game={club?.game}
          viewer={viewer}
          openId={replyTarget?.id}
          openReplies={openReplies}
          closeReplies={closeReplies}
          onLongPress={choose}
        />
      </div>
      <CommentInputBar
        me={me}
        draft={draft}
        hint={getWritingHint(event, me.id)}
        field={field}
        startsWriting={startsWriting}
        // An edit changes its own comment, even if somebody has tapped "Reply" below another one since.
        replyTarget={draft.isEditing ? null : replyTarget}
        closeReply={closeReplies}
      />
      {chosen && (
        <CommentActions
          {...chosen}
          // If the person has opened another comment since, a late response for this one must not change that.
          setStep={(step) => setChosen((latest) => (latest === chosen ? { ...chosen, step } : latest))}
          viewer={viewer}
          game={club?.game}
          editComment={draft.openEditComment}
        />
      )}
    </div>
  )
}
