import { type PropsWithChildren, useMemo, useState } from 'react'
import { lazyPart } from '@/core/loading/lazyPart'
import { DialogErrorBoundary } from '@/ui/dialogs/DialogErrorBoundary'
import { type ContentViolationInfo, ContentViolationInfoContext } from './ContentViolationInfoContext'
import type { ContentToView } from './ContentViolationInfoDialog'

const ContentViolationInfoDialog = lazyPart(() => import('./ContentViolationInfoDialog'))

export function ContentViolationInfoProvider({ children }: PropsWithChildren) {
  const [content, setContent] = useState<ContentToView>()
  const [isOpen, setIsOpen] = useState(false)
  const value = useMemo<ContentViolationInfo>(
    () => ({
      setContentViolationToView(contentId, contentType) {
        if (!contentId || !contentType) return
        setContent({ contentId, contentType })
        setIsOpen(true)
      },
      clearContentViolationToView: () => setIsOpen(false),
    }),
    [],
  )
  return (
    <ContentViolationInfoContext value={value}>
      {children}
      {content && (
        <DialogErrorBoundary forget={() => setContent(undefined)}>
          <ContentViolationInfoDialog
            content={content}
            isOpen={isOpen}
            close={() => setIsOpen(false)}
            forget={() => setContent(undefined)}
          />
        </DialogErrorBoundary>
      )}
    </ContentViolationInfoContext>
  )
}
