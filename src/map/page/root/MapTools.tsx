import type { PropsWithChildren } from 'react'
import { UIPortal } from '@/ui/pages/UIPortal'

export const MAP_TOOLS_ID = 'map-tools'

/** Puts round buttons above the one that finds the device. */
export const MapTools = ({ children }: PropsWithChildren) => (
  <UIPortal portalId={MAP_TOOLS_ID}>{children}</UIPortal>
)
