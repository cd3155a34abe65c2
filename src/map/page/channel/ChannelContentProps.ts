import type { MapViewport } from '../../engine/MapContainer'
import type { MapBorder } from '../../engine/overlay/createBorderLayer'
import type { ChannelSource } from '../../record/keepKinds'

/** The props of every component that fills the map for a channel. */
export interface ChannelContentProps {
  realityChannel: {
    readonly id: string
    readonly sources: readonly ChannelSource[]
  }
  /** What the map shows. */
  viewport: MapViewport
  border: MapBorder
}
