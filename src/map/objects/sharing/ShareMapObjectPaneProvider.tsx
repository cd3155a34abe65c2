import { type PropsWithChildren, useMemo, useState } from 'react'
import { DialogErrorBoundary } from '@/ui/dialogs/DialogErrorBoundary'
import { MapObjectSharePane } from './MapObjectSharePane'
import { ShareMapObjectPaneContext, type ShareRequest } from './ShareMapObjectPaneContext'

/** Has the pane in which whatever stands on the map is shared. */
export function ShareMapObjectPaneProvider({ children }: PropsWithChildren) {
  const [request, setRequest] = useState<ShareRequest | null>(null)
  const [isOpen, setIsOpen] = useState(false)
  const opener = useMemo(
    () => ({
      openShareMapObjectPane(request: ShareRequest) {
        setRequest(request)
        setIsOpen(true)
      },
    }),
    [],
  )
  const forget = () => setRequest(null)
  return (
    <ShareMapObjectPaneContext value={opener}>
      {children}
      {request && (
        <DialogErrorBoundary forget={forget}>
          <MapObjectSharePane
            {...request}
            isOpen={isOpen}
            close={() => setIsOpen(false)}
            onDidDismiss={forget}
          />
        </DialogErrorBoundary>
      )}
    </ShareMapObjectPaneContext>
  )
}
