import type { PropsWithChildren } from 'react'
import { useMapInstance } from '@/map/engine/MapInstanceContext'
import { UIPortal } from '@/ui/pages/UIPortal'

export const MAP_CARD_ID = 'map-card'

/** Puts a card at the foot of the map. Its place is on the page once the map is. */
export const MapCardPlace = ({ children }: PropsWithChildren) =>
  useMapInstance().map && <UIPortal portalId={MAP_CARD_ID}>{children}</UIPortal>
