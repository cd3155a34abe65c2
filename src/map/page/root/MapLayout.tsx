import type { PropsWithChildren } from 'react'
import { LocateControl } from './LocateControl'
import { MapFoot } from './MapFoot'
import { MapNotice } from './MapNotice'
import { MAP_TOOLS_ID } from './MapTools'
import { ZoomInToSeeMorePill } from './ZoomInToSeeMorePill'

/** The foot of the first tab's map. */
export const MapLayout = ({ children }: PropsWithChildren) => (
  <MapFoot
    notice={<MapNotice />}
    tools={
      <>
        <div id={MAP_TOOLS_ID} style={{ display: 'contents' }} />
        <LocateControl />
      </>
    }
  >
    <ZoomInToSeeMorePill />
    {children}
  </MapFoot>
)
