import { type PropsWithChildren, useMemo } from 'react'
import { lazyPart } from '@/core/loading/lazyPart'
import { useDialog } from '@/ui/dialogs/useDialog'
import { type ContentViolationInfo, ContentViolationInfoContext } from './ContentViolationInfoContext'
import type { ContentToView } from './ContentViolationInfoDialog'

const ContentViolationInfoDialog = lazyPart(() => import('./ContentViolationInfoDialog'))

export function ContentViolationInfoProvider({ children }: PropsWithChildren) {
  const { open, close, dialog } = useDialog((content: ContentToView, controls) => (
    <ContentViolationInfoDialog content={content} {...controls} />
  ))
  const value = useMemo<ContentViolationInfo>(
    () => ({
      setContentViolationToView(contentId, contentType) {
        if (contentId && contentType) open({ contentId, contentType })
      },
      clearContentViolationToView: close,
    }),
    [open, close],
  )
  return (
    <ContentViolationInfoContext value={value}>
      {children}
      {dialog}
    </ContentViolationInfoContext>
  )
}
