import type { MapViewport } from '@/map/engine/MapContainer'
import type { MapBorder } from '@/map/engine/overlay/createBorderLayer'

/** What every kind of channel is given to fill the map. */
export interface ChannelContentProps {
  realityChannel: {
    readonly id: string
    readonly sources: readonly { readonly name: string; readonly dropTypes?: readonly string[] | null }[]
  }
  /** What the map shows. */
  viewport: MapViewport
  border: MapBorder
}
