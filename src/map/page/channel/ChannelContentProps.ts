import type { MapViewport } from '../../engine/MapContainer'
import type { MapBorder } from '../../engine/overlay/createBorderLayer'
import type { ChannelSource } from '../../record/keepKinds'

/** What every kind of channel is given to fill the map. */
export interface ChannelContentProps {
  realityChannel: {
    readonly id: string
    readonly sources: readonly ChannelSource[]
  }
  /** What the map shows. */
  viewport: MapViewport
  border: MapBorder
}
