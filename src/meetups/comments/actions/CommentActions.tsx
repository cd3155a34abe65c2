import { useEffect, useEffectEvent } from 'react'
import { useIsLayerOpen } from '@/ui/layers/IsLayerOpenContext'
import { type ChosenComment, type ChosenCommentData, useChosenComment } from './ChosenComment'
import { CommentActionsDrawer } from './CommentActionsDrawer'
import type { CommentViewer } from './commentRights'
import { DeleteCommentDialog } from './DeleteCommentDialog'
import { useReportComment } from './useReportComment'

/** Lets the drawer close completely before the next dialog opens. */
const PAUSE_MS = 900

/** Where the person is between opening a comment's actions and having finished one. */
export type ActionStep = 'choosing' | 'beforeDeleting' | 'deleting' | 'beforeReporting' | 'done'

interface Props {
  comment: ChosenComment
  step: ActionStep
  setStep: (step: ActionStep) => void
  viewer: CommentViewer
  game?: string | null
  editComment: (comment: ChosenCommentData) => void
}

/** The drawer with a comment's actions, and the dialog that follows when one is selected. */
export function CommentActions({ comment, step, setStep, viewer, game, editComment }: Props) {
  const isPaneOpen = useIsLayerOpen()
  const reportComment = useReportComment(game)
  const data = useChosenComment(comment)
  const finish = () => setStep('done')

  const goOn = useEffectEvent(() => {
    if (step === 'beforeDeleting') return setStep('deleting')
    finish()
    reportComment(data)
  })
  const isWaiting = isPaneOpen && (step === 'beforeDeleting' || step === 'beforeReporting')
  useEffect(() => {
    if (!isWaiting) return
    const timer = setTimeout(() => goOn(), PAUSE_MS)
    return () => clearTimeout(timer)
  }, [isWaiting])

  return (
    <>
      <CommentActionsDrawer
        comment={comment}
        viewer={viewer}
        isOpen={step === 'choosing'}
        close={finish}
        editComment={(data) => {
          finish()
          editComment(data)
        }}
        deleteComment={() => setStep('beforeDeleting')}
        reportComment={() => setStep('beforeReporting')}
      />
      <DeleteCommentDialog comment={comment} game={game} isOpen={step === 'deleting'} close={finish} />
    </>
  )
}
