import { type PropsWithChildren, useMemo } from 'react'
import { lazyPart } from '@/core/loading/lazyPart'
import { useDialog } from '@/ui/dialogs/useDialog'
import { ShareMapObjectPaneContext, type ShareRequest } from './ShareMapObjectPaneContext'

const MapObjectSharePane = lazyPart(() => import('./MapObjectSharePane'))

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
