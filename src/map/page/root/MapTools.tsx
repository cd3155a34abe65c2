import type { PropsWithChildren } from 'react'
import { UIPortal } from '@/ui/pages/UIPortal'
import { useMapInstance } from '../../engine/MapInstanceContext'

export const MAP_TOOLS_ID = 'map-tools'

/** Puts round buttons above the one that finds the device. Their place is on the page once the map is. */
export const MapTools = ({ children }: PropsWithChildren) =>
  useMapInstance().map && <UIPortal portalId={MAP_TOOLS_ID}>{children}</UIPortal>
