import { type PropsWithChildren, useMemo } from 'react'
import { useDialog } from '@/ui/dialogs/useDialog'
import { MapObjectSharePane } from './MapObjectSharePane'
import { ShareMapObjectPaneContext, type ShareRequest } from './ShareMapObjectPaneContext'

/** Has the pane in which whatever stands on the map is shared. */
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
