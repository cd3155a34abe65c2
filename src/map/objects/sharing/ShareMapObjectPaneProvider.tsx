import { type PropsWithChildren, useMemo } from 'react'
import { useDialog } from '@/ui/dialogs/useDialog'
import MapObjectSharePane from './MapObjectSharePane'
import { ShareMapObjectPaneContext, type ShareRequest } from './ShareMapObjectPaneContext'

/** Provides the dialog for sharing map objects. */
export function ShareMapObjectPaneProvider({ children }: PropsWithChildren) {
  const { open, dialog } = useDialog((request: ShareRequest, controls) => (
    <MapObjectSharePane {...request} {...controls} />
  ))
  const opener = useMemo(() => ({ openShareMapObjectPane: open }), [open])
  return (
    <ShareMapObjectPaneContext value={opener}>
      {children}
      {dialog}
    </ShareMapObjectPaneContext>
  )
}
