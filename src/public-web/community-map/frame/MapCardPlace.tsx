import type { PropsWithChildren } from 'react'
import { useMapInstance } from '@/map/engine/MapInstanceContext'
import { UIPortal } from '@/ui/pages/UIPortal'

export const MAP_CARD_ID = 'map-card'

/** Puts a card at the bottom of the map. Its place only exists once the map does. */
export const MapCardPlace = ({ children }: PropsWithChildren) =>
  useMapInstance().map && <UIPortal portalId={MAP_CARD_ID}>{children}</UIPortal>
